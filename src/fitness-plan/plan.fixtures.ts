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

/** A finished workout, as the health data service describes it. */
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
 * Starts a new phone with empty slices, on which the plan has reached the given phase. Maya is
 * current, and Theo is the second person of her account. Code that subscribes once a run, as
 * `startPlan` does, hears of the first store alone: its tests share one store.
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
  // A change of person clears what the last test has left in memory.
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  // This also waits for what the last test was still writing.
  await removePersonRecords();
  await setStoredFgsOverride(PFP_FEATURE, phase);
  await fgsClient.getMajorPfpVersion();
}
