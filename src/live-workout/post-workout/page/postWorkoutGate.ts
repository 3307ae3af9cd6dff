import { isPfpEnabled, isPfpVersionAtLeast } from '#fitness-plan';
import { useAsyncLoader } from '#platform/loading';

/** Whether the summary takes the place of a session's page: from the plan's third phase on. */
const shouldUsePostWorkoutSummaryPage = async (): Promise<boolean> =>
  (await isPfpEnabled()) && (await isPfpVersionAtLeast('BETA 3'));

/** The same for a screen: undefined until the answer is there. */
export function usePostWorkoutSummaryPage(): boolean | undefined {
  const { status, value } = useAsyncLoader(shouldUsePostWorkoutSummaryPage, false);
  return status === 'loading' ? undefined : value;
}
