// What else happens when a workout is changed. Each function only rejects if the service has
// refused the change.

import {
  activitySessionDomain,
  activitySessionModificationDelete,
  ActivityWorkoutDataSilo,
  findWaitingWorkout,
  noteDeletedWorkout,
  refreshActivitySummaryDataSilo,
  refreshWorkoutDataSilo,
  type ActivityWorkoutSession,
} from '#activity/data';
import { updateSession } from '#activity/sessions';
import { manualDeleteActivitySession } from '#biometrics/requests';
import { changeWaitingType, deleteWaitingWorkout, endWaitingRecord } from '#live-workout/engine';
import { AnswerDroppedError } from '#platform/authentication';
import type { SessionSubtype } from '#platform/health-data';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

const log = createLogger('ActivitySessionDetailsPage');

/** Runs a step after a change. If it fails, the change has still succeeded. */
export async function afterwards(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(`After a change, ${name} failed: ${describeError(error)}`);
  }
}

/**
 * Removes a live workout's waiting record, once the service has the times that the person wants.
 * Never rejects.
 */
export const dropWaitingRecord = (sessionId: string) =>
  afterwards('dropping what waited', () => endWaitingRecord(sessionId));

const readLoaded = (sessionId: string) =>
  ActivityWorkoutDataSilo.getCachedData({ sessionId })?.data?.session;

/**
 * Loads the workout with the version from its last change. A page that was opened by an id doesn't
 * know the version.
 */
async function loadNewest(shown: ActivityWorkoutSession): Promise<ActivityWorkoutSession> {
  const { sessionId } = shown;
  if (findWaitingWorkout(sessionId)) return shown;
  if (!readLoaded(sessionId) && !shown.version) await refreshWorkoutDataSilo(sessionId);
  return readLoaded(sessionId) ?? shown;
}

/**
 * Loads the session after a failed change, as the change may have succeeded and only its answer was
 * lost. Rejects with the failure if the service can't be asked, or the person has changed.
 */
async function askAfterFailure(sessionId: string, failure: unknown) {
  if (failure instanceof AnswerDroppedError || (await isKnownToBeOffline())) throw failure;
  const state = await ActivityWorkoutDataSilo.refresh({ sessionId });
  if (state.type === 'Error') throw failure;
  return state.data.data?.session ?? null;
}

/** Changes the workout's type. Returns false if there is nothing to change. */
export async function changeType(
  shown: ActivityWorkoutSession,
  sessionSubtype: SessionSubtype,
): Promise<boolean> {
  const session = await loadNewest(shown);
  const { sessionId, version, startTime, durationMilliseconds } = session;
  if (!startTime || durationMilliseconds === null || session.sessionSubtype === sessionSubtype) {
    return false;
  }

  await updateSession(
    {
      id: sessionId,
      version,
      startTime: startTime.toJSDate().toISOString(),
      endTime: startTime.plus(durationMilliseconds).toJSDate().toISOString(),
      sessionSubtype,
    },
    { startBefore: startTime, isRetry: false },
  ).catch(async (error: unknown) => {
    const stored = await askAfterFailure(sessionId, error);
    if (stored?.sessionSubtype !== sessionSubtype) throw error;
  });
  if (findWaitingWorkout(sessionId)) {
    // The waiting record is sent with its new type.
    await dropWaitingRecord(sessionId);
    return true;
  }
  await afterwards('changing what waits', () => changeWaitingType(sessionId, sessionSubtype));
  await refreshWorkoutDataSilo(sessionId);
  return true;
}

/** Deletes the workout. Returns false if there is nothing to delete. */
export async function deleteSession(shown: ActivityWorkoutSession): Promise<boolean> {
  if (await deleteWaitingWorkout(shown.sessionId)) return true;
  const { sessionId: id, version, startTime } = await loadNewest(shown);
  if (!startTime) return false;

  try {
    await manualDeleteActivitySession({ id, version });
  } catch (error) {
    // An earlier try, or another phone, may have deleted the workout.
    if (await askAfterFailure(id, error)) throw error;
  }
  noteDeletedWorkout(id);
  refreshActivitySummaryDataSilo(startTime);
  void afterwards('telling the programs', () =>
    updateLabsForManualSession(
      startTime.toUTC(),
      activitySessionDomain,
      activitySessionModificationDelete,
    ),
  );
  return true;
}
