import { askForPlan } from '#fitness-plan/data';

/** Rejects while nobody can tell, so that nobody is invited to a second plan. */
export async function hasPlan(): Promise<boolean> {
  const answer = await askForPlan();
  if (answer === 'failed') throw new Error("It isn't known whether there is a fitness plan.");
  return answer === 'active';
}
