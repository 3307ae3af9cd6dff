import { refreshWorkoutDataSilo } from '#activity/data';
import {
  registerForSyncManager,
  UISyncManagerRef,
  workoutCompletedMessage,
} from '#connectivity/sync-state';
import { whenWorkoutStored } from '#live-workout';
import { Authentication } from '#platform/authentication';
import { ONE_SECOND_MS } from '#platform/utilities';
import { registerPromiseWaitingOnUIUpdateListener } from '#programs/data';

import { LabsWorkoutDetailPageMetrics as metrics } from '../metrics';

const LONGEST_WAIT = 15 * ONE_SECOND_MS;

/** Syncs the band, as the points come from its records. */
export function requestBandSync(): void {
  const isAvailable = Number(UISyncManagerRef.initialized());
  metrics.recordCounter('UiSyncManager', 'IsSyncUiSyncManagerAvailable', isAvailable);
  registerForSyncManager(
    metrics.successRateFunctionAsync('UiSyncManager')(({ send }) =>
      send(workoutCompletedMessage(Date.now())),
    ),
  );
}

/**
 * Tells whether the health data service has the workout, as soon as that's certain. Without a
 * network, this is late. If the person has changed by then, nobody is told.
 */
export const whenActivityStored = metrics.successRateFunctionAsync('ResultActivitySync')(async (
  sessionId: string,
  whenWritten?: Promise<unknown>,
): Promise<boolean> => {
  const personId = await Authentication.getCurrentPersonId();
  await whenWritten;
  const isStored = await whenWorkoutStored(sessionId);
  return isStored && personId === (await Authentication.getCurrentPersonId());
});

/**
 * Resolves when the workout's points may be known. False means that nobody should wait for them any
 * longer.
 */
export async function whenPointsMayBeKnown(stored: Promise<unknown>): Promise<boolean> {
  const reason = await new Promise<
    'uiUpdateListenerComplete' | 'asyncPendingDone' | 'timeoutResolved'
  >((resolve) => {
    registerPromiseWaitingOnUIUpdateListener({ resolve });
    stored.then(
      () => resolve('asyncPendingDone'),
      () => {},
    );
    setTimeout(() => resolve('timeoutResolved'), LONGEST_WAIT);
  });
  const areKnown = reason !== 'timeoutResolved';
  metrics.recordCounter('ResultsModalResolver', reason);
  metrics.recordCounter('ResultsModalResolver', 'SuccessRate', Number(areKnown));
  return areKnown;
}

/** Loads the workout's points again after a sync, as the band's later records earn points too. */
export const refreshPointsAfterSync = (sessionId: string) =>
  registerPromiseWaitingOnUIUpdateListener({
    resolve: () => void refreshWorkoutDataSilo(sessionId),
  });
