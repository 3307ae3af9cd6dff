// What a change of a workout does besides changing it. Each rejects only if the service has refused.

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

/** For what follows a change. Its failure isn't the change's. */
export async function afterwards(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(`After a change, ${name} failed: ${describeError(error)}`);
  }
}

/** Of a live workout, once the service has the times that the person wants. It never rejects. */
export const dropWaitingRecord = (sessionId: string) =>
  afterwards('dropping what waited', () => endWaitingRecord(sessionId));

const readLoaded = (sessionId: string) =>
  ActivityWorkoutDataSilo.getCachedData({ sessionId })?.data?.session;

/** With the version that the last change has made. A page that was opened by an id knows none. */
async function loadNewest(shown: ActivityWorkoutSession): Promise<ActivityWorkoutSession> {
  const { sessionId } = shown;
  if (findWaitingWorkout(sessionId)) return shown;
  if (!readLoaded(sessionId) && !shown.version) await refreshWorkoutDataSilo(sessionId);
  return readLoaded(sessionId) ?? shown;
}

/**
 * After a failed change: what the service has now, as only its answer may have been lost. Rejects with
 * the failure if it can't be asked, or not for the same person.
 */
async function askAfterFailure(sessionId: string, failure: unknown) {
  if (failure instanceof AnswerDroppedError || (await isKnownToBeOffline())) throw failure;
  const state = await ActivityWorkoutDataSilo.refresh({ sessionId });
  if (state.type === 'Error') throw failure;
  return state.data.data?.session ?? null;
}

/** False if there is nothing to change. */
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
    // It goes out with its new type.
    await dropWaitingRecord(sessionId);
    return true;
  }
  await afterwards('changing what waits', () => changeWaitingType(sessionId, sessionSubtype));
  await refreshWorkoutDataSilo(sessionId);
  return true;
}

/** False if there is nothing to delete. */
export async function deleteSession(shown: ActivityWorkoutSession): Promise<boolean> {
  if (await deleteWaitingWorkout(shown.sessionId)) return true;
  const { sessionId: id, version, startTime } = await loadNewest(shown);
  if (!startTime) return false;

  try {
    await manualDeleteActivitySession({ id, version });
  } catch (error) {
    // An earlier try may have deleted it, or another phone.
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
