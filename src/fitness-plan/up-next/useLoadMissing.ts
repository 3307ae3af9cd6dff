import { useAsyncLoader } from '#platform/loading';
import { sleep } from '#platform/utilities';

/**
 * Waits for the catalog: the workouts' cards load after the plan that names them, and its loaders
 * don't wait for them.
 */
export const giveCatalogTime = () => sleep(5000);

const nothing = async () => {};

/**
 * Loads missing data. If they are still missing afterwards, the person can try again. `load` must
 * never reject, and must stay the same function.
 */
export function useLoadMissing(
  isMissing: boolean,
  load: () => Promise<unknown>,
): { hasFailed: boolean; tryAgain: () => void } {
  const { status, reload } = useAsyncLoader(isMissing ? load : nothing);
  return { hasFailed: isMissing && status !== 'loading', tryAgain: reload };
}
