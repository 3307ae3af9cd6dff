import { askForPlan } from '#fitness-plan/data';

import { planMemory } from './planMemory';

/** Rejects while nobody can tell, so that nobody is invited to a second plan. */
export async function hasPlan(): Promise<boolean> {
  const answer = await askForPlan();
  if (answer === 'failed') throw new Error("It isn't known whether there is a fitness plan.");
  await planMemory.write(answer === 'active');
  return answer === 'active';
}
