import { useAsyncLoader } from '#platform/loading';
import { sleep } from '#platform/utilities';

/** The workouts' cards come after the plan that names them, and its loaders don't wait for them. */
export const giveCatalogTime = () => sleep(5000);

const nothing = async () => {};

/**
 * Loads what isn't there. If it still isn't there afterwards, the person can try again. `load`
 * never rejects, and stays the same function.
 */
export function useLoadMissing(
  isMissing: boolean,
  load: () => Promise<unknown>,
): { hasFailed: boolean; tryAgain: () => void } {
  const { status, reload } = useAsyncLoader(isMissing ? load : nothing);
  return { hasFailed: isMissing && status !== 'loading', tryAgain: reload };
}
