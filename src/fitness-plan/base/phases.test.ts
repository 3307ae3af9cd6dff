/*
 * Checks how the plan's phase is found: in a testing build from a tester's override, and otherwise
 * from the treatment of the simulated gating service, with DISABLED where neither leads to a
 * phase. The phase is remembered for each person, so the setup changes the person and back to make
 * the next question a new look-up. It clears the overrides before that, since one left in storage
 * would win over the treatment that a test sets.
 */
import { beforeEach, expect, test } from 'vitest';

import { isPfpEnabled as isOnForOthers } from '#fitness-plan';
import { Authentication } from '#platform/authentication';
import { gatesOf, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { clearStoredFgsOverrides, setStoredFgsOverride } from './featureGateOverrides';
import {
  fgsClient,
  isCachedPfpVersionAtLeast,
  isCachedPfpVersionAtMost,
  isCachedPfpVersionBefore,
  isPfpEnabled,
  isPfpVersionAtLeast,
  isPfpVersionAtMost,
  isPfpVersionBefore,
  PFP_FEATURE,
} from './phases';

/** Asks for the phase as after a restart, for the same person. */
async function askAnew(): Promise<void> {
  // The remembered phase belongs to the current person, so changing to somebody else and back
  // drops it. Without this, a phase found earlier could answer in place of a new look-up.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
}

beforeEach(async () => {
  await startPlanStore();
  await clearStoredFgsOverrides();
  await askAnew();
});

// The null and T9 rows reach DISABLED in different ways: one has no treatment at all, the other
// has one that the table of phases doesn't hold.
test.each([
  [null, 'DISABLED'],
  ['C', 'DISABLED'],
  ['T1', 'ALPHA'],
  ['T2', 'BETA 1'],
  ['T3', 'BETA 2'],
  ['T4', 'BETA 3'],
  ['T5', 'BETA 4'],
  ['T9', 'DISABLED'],
])('the treatment %s is the phase %s', async (treatment, phase) => {
  gatesOf().setTreatment(PFP_FEATURE, treatment);
  // The cached phase doesn't ask the service, so the treatment set above has no effect until the
  // next line awaits it.
  expect(fgsClient.getCachedMajorPfpVersion(), 'not asked yet').toBe('DISABLED');
  expect(await fgsClient.getMajorPfpVersion()).toBe(phase);
  expect(fgsClient.getCachedMajorPfpVersion()).toBe(phase);
  // The function that the plan offers to other code must agree with the phase found here.
  expect(await isOnForOthers()).toBe(phase !== 'DISABLED');
});

test('phases are compared in their order, and a plan that is off comes before all', async () => {
  await setStoredFgsOverride(PFP_FEATURE, 'BETA 2');
  expect(await isPfpEnabled()).toBe(true);
  const phases = ['BETA 1', 'BETA 2', 'BETA 3'] as const;
  const compare = <Answer>(question: (phase: (typeof phases)[number]) => Answer) =>
    Promise.all(phases.map(question));

  // The person is in BETA 2, so the answers are for the phase before it, the same one and the one
  // after. Being before a phase is true for BETA 3 alone.
  expect(await compare(isPfpVersionBefore)).toEqual([false, false, true]);
  expect(await compare(isPfpVersionAtMost)).toEqual([false, true, true]);
  expect(await compare(isPfpVersionAtLeast)).toEqual([true, true, false]);
  // These read the phase from memory without awaiting it. They can answer because the calls above
  // have already looked it up.
  expect(await compare(isCachedPfpVersionBefore)).toEqual([false, false, true]);
  expect(await compare(isCachedPfpVersionAtMost)).toEqual([false, true, true]);
  expect(await compare(isCachedPfpVersionAtLeast)).toEqual([true, true, false]);

  await setStoredFgsOverride(PFP_FEATURE, 'DISABLED');
  // Overrides are read during a look-up, so without asking anew BETA 2 would still be the
  // remembered phase.
  await askAnew();
  expect(await isPfpVersionAtLeast('ALPHA')).toBe(false);
});

test('a phase is looked up once a day and person, and again after a failure', async () => {
  const gating = simulatedCloud.service('gating');
  gatesOf().setTreatment(PFP_FEATURE, 'T2');
  expect(await fgsClient.getMajorPfpVersion()).toBe('BETA 1');
  gatesOf().setTreatment(PFP_FEATURE, 'T3');
  gating.refuse(503);
  // A new look-up would meet the refusal or the treatment T3. That BETA 1 comes back shows that
  // the first answer still counts.
  expect(await fgsClient.getMajorPfpVersion()).toBe('BETA 1');
});

test('a plan that was off, since the service had not answered yet, comes with its answer', async () => {
  const gating = simulatedCloud.service('gating');
  gating.refuse(503);
  gatesOf().setTreatment(PFP_FEATURE, 'T2');
  // A refusal ends as DISABLED here and not as a rejection. That phase is handed out, but the
  // look-up behind it isn't kept.
  expect(await fgsClient.getMajorPfpVersion()).toBe('DISABLED');
  gating.recover();
  // Ten seconds are far less than a day, so the next call looks the phase up again because the
  // plan was off, not because the day is over.
  simulatedPhone.clock.jump(10_000);
  expect(await fgsClient.getMajorPfpVersion()).toBe('BETA 1');
});

test('what a tester has chosen counts for nothing in the stores’ build', async () => {
  gatesOf().setTreatment(PFP_FEATURE, 'T4');
  await setStoredFgsOverride(PFP_FEATURE, 'BETA 1');
  simulatedPhone.build.setType('store');
  // A store build doesn't read the override at all, so T4 decides and gives BETA 3.
  expect(await fgsClient.getMajorPfpVersion()).toBe('BETA 3');
});
