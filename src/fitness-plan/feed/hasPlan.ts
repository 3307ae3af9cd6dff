import { isPfpVersionAtLeast } from '#fitness-plan/base';
import { askForPlan } from '#fitness-plan/enrolment';

import { planMemory } from './planMemory';

/**
 * Whether the person has a plan. Rejects while nobody can tell, so that nobody is invited to a
 * second plan.
 */
export async function hasPlan(): Promise<boolean> {
  const answer = await askForPlan();
  if (answer === 'failed') throw new Error("It isn't known whether there is a fitness plan.");
  const isActive = answer === 'active';
  // Home shows the pinned card from the second phase on.
  await planMemory.write(isActive && (await isPfpVersionAtLeast('BETA 1')));
  return isActive;
}
