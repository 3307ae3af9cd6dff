import { dispatch, getActionCreators } from '#core/store';
import type { PfpPhase } from '#fitness-plan';
import { fgsClient, PFP_FEATURE, setStoredFgsOverride } from '#fitness-plan/base';
import { Authentication, removePersonRecords } from '#platform/authentication';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { initializePlanStore } from './initializePlanStore.fixtures';
import { pfpManifest } from './manifest';

export const MAYA = 'person-maya';
export const THEO = 'person-theo';

/** As the health data service has it. */
export const doneWorkout = {
  id: 'session-1',
  sessionSubtype: 'Running',
  startTime: '2025-06-11T08:00:00Z',
  endTime: '2025-06-11T08:30:00Z',
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze', identifier: '' },
  creationType: 'Manual',
} as const;

/**
 * A new phone with empty slices, on which the plan has reached that phase. Maya is current, and Theo
 * is the second person of her account. What subscribes once a run, as `startPlan` does, hears of no
 * other store than the first: tests of it keep the one that they have made for all.
 */
export async function startPlanStore(
  phase: PfpPhase = 'BETA 3',
  { keepsStore = false } = {},
): Promise<void> {
  simulatedPhone.reset({ signedIn: true });
  if (!keepsStore) initializePlanStore();
  dispatch(getActionCreators().clearLabDomainState());
  dispatch(pfpManifest.store.actionCreators.initialize());

  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  // What the last test has left in memory goes with its person.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  // And what it was still writing.
  await removePersonRecords();
  await setStoredFgsOverride(PFP_FEATURE, phase);
  await fgsClient.getMajorPfpVersion();
}
