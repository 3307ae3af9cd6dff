import { getPfpDomain, type PFPDomainState } from '#fitness-plan';
import { fgsClient, isCachedPfpVersionBefore, isPfpEnabled } from '#fitness-plan/base';
import { PlanStatusEnum } from '#fitness-plan/records';
import { createPersonMemory } from '#platform/authentication';

import { fetchAndStorePlan } from './plans';

/**
 * Whether the slice has a running plan. Undefined while it isn't known, and while the plan is off.
 * After a change of phase, a plan of the other generation no longer counts.
 */
export function readAnswer(state: PFPDomainState): 'active' | 'none' | undefined {
  if (isCachedPfpVersionBefore('ALPHA')) return undefined;
  const { latestPlan, fitnessProgram } = state;
  const [plan, isActive] = isCachedPfpVersionBefore('BETA 2')
    ? [latestPlan, latestPlan?.status === PlanStatusEnum.ACTIVE]
    : [fitnessProgram, fitnessProgram?.status.isActive];
  if (plan === undefined) return undefined;
  return isActive ? 'active' : 'none';
}

export const doesUserHaveActivePlan = (state: PFPDomainState = getPfpDomain()): boolean =>
  readAnswer(state) === 'active';

const wasAsked = createPersonMemory(() => false);

/** Loads the plan. Rejects when the person changes meanwhile. */
async function loadPlan(): Promise<void> {
  await wasAsked.load<unknown>(fetchAndStorePlan, () => true);
}

/** Whether there's a plan, for whoever invites to one or shows it. It never rejects. */
export async function askForPlan(): Promise<'active' | 'none' | 'failed'> {
  try {
    if ((await fgsClient.getMajorPfpVersion()) === 'DISABLED') return 'none';
    if (!readAnswer(getPfpDomain())) await loadPlan();
  } catch {
    return 'failed';
  }
  return readAnswer(getPfpDomain()) ?? 'failed';
}

/**
 * Whether the person has a plan that is running. False also means that nobody can tell:
 * `askForPlan` knows the difference. It asks the service once.
 */
export async function isPfpUser(): Promise<boolean> {
  if (!(await isPfpEnabled().catch(() => false))) return false;
  const known = readAnswer(getPfpDomain());
  if (known || wasAsked.get()) return known === 'active';
  return (await askForPlan()) === 'active';
}
