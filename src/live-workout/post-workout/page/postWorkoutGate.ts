import { loadAhead, loadWhenShown } from '#core/manifest';
import { isPfpEnabled, isPfpVersionAtLeast } from '#fitness-plan';
import { createPersonMemory } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('PostWorkoutSummary');

/** Undefined until somebody has asked. */
const lastAnswer = createPersonMemory<boolean | undefined>(() => undefined);

/** Whether the summary takes the place of a session's page: from the plan's third phase on. */
const shouldUsePostWorkoutSummaryPage = (): Promise<boolean> =>
  lastAnswer.load(
    async () => (await isPfpEnabled()) && (await isPfpVersionAtLeast('BETA 3')),
    (isUsed) => isUsed,
  );

/** The same for a screen: undefined until an answer is there. */
export function usePostWorkoutSummaryPage(): boolean | undefined {
  const { status, value } = useAsyncLoader(shouldUsePostWorkoutSummaryPage, false);
  return status === 'loading' ? lastAnswer.get() : value;
}

export const PostWorkoutSummaryPage = loadWhenShown(() => import('./PostWorkoutSummaryPage'));

/** While a workout runs: its end shows the right page from the first frame. */
export async function preparePostWorkoutPage(): Promise<void> {
  try {
    if (await shouldUsePostWorkoutSummaryPage()) await loadAhead(PostWorkoutSummaryPage);
  } catch (error) {
    log.warn(`The page asks again: ${describeError(error)}`);
  }
}
