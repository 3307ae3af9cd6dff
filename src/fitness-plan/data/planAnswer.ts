// Not built yet: nothing is known.

/** "none" is also a plan that has ended. "failed" is an error that can be tried again. */
export type PlanAnswer = 'active' | 'none' | 'loading' | 'failed';

/** Whether there's a plan, for whoever invites to one or shows it. Rejects never. */
export const askForPlan = async (): Promise<Exclude<PlanAnswer, 'loading'>> => 'failed';

/** The same for a screen, which it draws again. `reload` asks once more. */
export const usePlanAnswer = (): { answer: PlanAnswer; reload: () => void } => ({
  answer: 'loading',
  reload: () => {},
});
