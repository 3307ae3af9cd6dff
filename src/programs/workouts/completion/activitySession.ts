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

/** The band has recorded what the points come from. */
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
 * Whether the health data service has the workout, as soon as that's certain: without a network, that
 * is late. Somebody else who is current by then has nothing to do with it.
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

/** Resolves when the workout's points may be known. False: nobody should wait for them any longer. */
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

/** What the band sends after the workout was stored earns points, too. */
export const refreshPointsAfterSync = (sessionId: string) =>
  registerPromiseWaitingOnUIUpdateListener({
    resolve: () => void refreshWorkoutDataSilo(sessionId),
  });
