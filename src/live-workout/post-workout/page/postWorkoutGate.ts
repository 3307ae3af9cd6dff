import { loadAhead, loadWhenShown } from '#core/manifest';
import { isPfpEnabled, isPfpVersionAtLeast } from '#fitness-plan';
import { createPersonMemory } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('PostWorkoutSummary');

/** The last answer. Undefined until somebody has asked. */
const lastAnswer = createPersonMemory<boolean | undefined>(() => undefined);

/** Whether the summary replaces a session's page. It does from the plan's third phase on. */
const shouldUsePostWorkoutSummaryPage = (): Promise<boolean> =>
  lastAnswer.load(
    async () => (await isPfpEnabled()) && (await isPfpVersionAtLeast('BETA 3')),
    (isUsed) => isUsed,
  );

/** Tells a screen whether to use the summary. Undefined until the answer is there. */
export function usePostWorkoutSummaryPage(): boolean | undefined {
  const { status, value } = useAsyncLoader(shouldUsePostWorkoutSummaryPage, false);
  return status === 'loading' ? lastAnswer.get() : value;
}

export const PostWorkoutSummaryPage = loadWhenShown(() => import('./PostWorkoutSummaryPage'));

/** Called while a workout is running, so that its end shows the right page at once. */
export async function preparePostWorkoutPage(): Promise<void> {
  try {
    if (await shouldUsePostWorkoutSummaryPage()) await loadAhead(PostWorkoutSummaryPage);
  } catch (error) {
    log.warn(`The page asks again: ${describeError(error)}`);
  }
}
