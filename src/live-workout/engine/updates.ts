// Sends a workout to the health data service: each minute while it's running, and after its end.

import { DateTime } from 'luxon';

import {
  activitySessionDomain,
  activitySessionModificationUpdate,
  refreshWorkoutDataSilo,
  updateDataSiloPostSessionMutation,
} from '#activity/data';
import type { StoredSession } from '#biometrics/requests';
import {
  liveWorkoutOngoingMessage,
  registerForSyncManager,
  UISyncManagerRef,
  waitForNotSyncing,
} from '#connectivity/sync-state';
import {
  clearLatencyTimerWithActivityOrigin,
  recordMetricWithActivityOrigin,
  recordStartLatencyTimerWithActivityOrigin,
  recordStopLatencyTimerWithActivityOrigin,
} from '#live-workout/heart-rate';
import { Authentication } from '#platform/authentication';
import {
  createLogger,
  describeError,
  isKnownToBeOffline,
  ONE_SECOND_MS,
} from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

import { liveWorkoutDurations, UPDATES_PER_SYNC } from './durations';
import { tellListeners } from './listeners';
import { LiveWorkoutSessionType, type LiveWorkoutSession } from './LiveWorkout';
import { noteScoreType, noteThatItEarns, recallScoreType } from './scoreType';
import {
  createOrUpdateLiveWorkoutSession,
  type StoringOutcome,
} from './service/createOrUpdateLiveWorkoutSession';
import type { LiveWorkoutToStore } from './service/liveWorkoutCalls';
import { lastSeenOf, toRecord } from './sessionChanges';
import { isLiveWorkoutNoScoreSession, parseSessionSummary } from './stored/sessionRules';
import { convertNowToLiveWorkoutTimeString, toLiveWorkoutTime } from './stored/times';
import { getUnsavedLiveWorkoutByID } from './stored/unsaved';
import {
  setOngoingLiveWorkoutLastEventTimestamp,
  setOngoingLiveWorkoutScore,
  setOngoingLiveWorkoutVersion,
} from './stored/writeOngoing';
import { setSession, type Workout } from './workouts';

const MOST_RETRIES = 3;

const log = createLogger('LiveWorkoutUpdater');

/**
 * Syncs the band, so that its latest records have arrived before the service is asked for the
 * points.
 */
async function syncBand({ activitySessionOrigin: origin }: LiveWorkoutSession): Promise<void> {
  if (!UISyncManagerRef.initialized()) return;

  clearLatencyTimerWithActivityOrigin(origin, 'sync');
  recordStartLatencyTimerWithActivityOrigin(origin, 'sync');
  registerForSyncManager(({ send }) => send(liveWorkoutOngoingMessage(Date.now())));
  const ending = await waitForNotSyncing(liveWorkoutDurations.waitForSync, 'LiveWorkout');
  recordStopLatencyTimerWithActivityOrigin(origin, 'sync');
  log.info(`finish sync with current sync state ${ending}`);
}

/**
 * Whether the workout's person is still signed in. A call would otherwise use another person's
 * token.
 */
async function isStillTheirs(workout: Workout): Promise<boolean> {
  const personId = await workout.personId;
  return personId === null || (await Authentication.getCurrentPersonId()) === personId;
}

async function store(
  workout: Workout,
  read: () => Promise<LiveWorkoutToStore | null>,
): Promise<StoringOutcome> {
  const { sessionID, activitySessionOrigin: origin, type } = workout.session;
  const kind = type === LiveWorkoutSessionType.LOCAL_SESSION ? 'create' : 'update';

  for (let retry = 0; ; retry += 1) {
    const { isNew } = workout;
    workout.isNew = false;
    const outcome = await createOrUpdateLiveWorkoutSession(
      sessionID,
      async () => ((await isStillTheirs(workout)) ? read() : null),
      { isNew, origin },
    );
    if (outcome.type !== 'Failed' || retry === MOST_RETRIES) return outcome;
    if (await isKnownToBeOffline()) return outcome;
    recordMetricWithActivityOrigin(origin, [`${kind}LiveWorkoutScoreRetries`], 'Count', 1);
  }
}

function noteStoredSession(workout: Workout, stored: StoredSession): Promise<unknown> {
  const { session } = workout;
  if (session.type === LiveWorkoutSessionType.LOCAL_SESSION) {
    const { activitySessionOrigin: origin } = session;
    recordMetricWithActivityOrigin(origin, ['createdTELVOSession'], 'Count', 1);
  }
  const { parsedScore } = parseSessionSummary(stored.sessionSummary);
  setSession(workout, {
    ...session,
    type: LiveWorkoutSessionType.TELVO_SESSION,
    chronelSessionID: stored.id,
    activityVersion: stored.version,
  });
  workout.latestSummary = stored;

  void refreshWorkoutDataSilo(stored.id);
  updateDataSiloPostSessionMutation(DateTime.fromISO(session.startTime));
  return Promise.all([
    setOngoingLiveWorkoutVersion(session.sessionID, stored),
    parsedScore !== null && setOngoingLiveWorkoutScore(session.sessionID, parsedScore),
    parsedScore !== null && noteThatItEarns(session),
  ]);
}

async function noteOutcome(workout: Workout, outcome: StoringOutcome): Promise<void> {
  workout.didLastUpdateFail = outcome.type !== 'Stored';
  if (outcome.type !== 'Stored') return;
  await noteStoredSession(workout, outcome.session).catch((error: unknown) =>
    log.error(`The service's answer was not written down: ${describeError(error)}`),
  );
}

/**
 * Gives the running workout an end for this update. A workout that has just begun has no length
 * yet, which the service doesn't accept.
 */
function endForNow({ startTime }: LiveWorkoutSession) {
  const earliest = Date.parse(startTime) + ONE_SECOND_MS;
  const isNew = Date.now() >= Date.parse(startTime) && Date.now() < earliest;
  return isNew ? toLiveWorkoutTime(earliest) : convertNowToLiveWorkoutTimeString();
}

/**
 * Notes when the workout was last seen running. If the clock was set back, the later time stays.
 */
async function noteSeen(workout: Workout): Promise<void> {
  const { session } = workout;
  const now = convertNowToLiveWorkoutTimeString();
  if (now <= lastSeenOf(session)) return;

  setSession(workout, { ...session, lastEventTimestamp: now });
  await setOngoingLiveWorkoutLastEventTimestamp(session.sessionID, now).catch((error: unknown) =>
    log.error(`The time of the update was not written down: ${describeError(error)}`),
  );
}

async function updateNow(workout: Workout): Promise<void> {
  await noteSeen(workout);
  await recallScoreType(workout);
  const { session } = workout;
  if (isLiveWorkoutNoScoreSession(session)) return;

  const isInService = session.type === LiveWorkoutSessionType.TELVO_SESSION;
  if (isInService && workout.updatesUntilSync <= 0) {
    workout.updatesUntilSync = UPDATES_PER_SYNC;
    await syncBand(session);
  }

  const outcome = await store(workout, async () => {
    const [personId, dataSource] = await Promise.all([workout.personId, workout.dataSource]);
    return workout.phase === 'running'
      ? toRecord(workout.session, endForNow(workout.session), personId, dataSource)
      : null;
  });
  if (outcome.type === 'Dropped') return;
  await noteOutcome(workout, outcome);
  if (outcome.type === 'Stored') {
    await noteScoreType(workout, outcome.session).catch((error: unknown) =>
      log.error(`Whether the workout earns points is unknown: ${describeError(error)}`),
    );
  }
  if (isLiveWorkoutNoScoreSession(workout.session)) return;
  // If the workout was stopped by now, the last update has taken over.
  if (workout.phase === 'running' || workout.phase === 'paused') tellListeners(workout, false);
}

/** Sends the periodic update. Never rejects. */
export async function sendUpdate(workout: Workout): Promise<void> {
  const { updatePeriod } = liveWorkoutDurations;
  const span = Date.now() - (workout.lastUpdateTime ?? -Infinity);
  // If the clock was set back, the update isn't too early.
  const isTooEarly = span >= 0 && span < updatePeriod / 2;
  if (workout.isUpdating || isTooEarly) return;

  // After the phone has slept, or a pause, the band has much to send.
  if (span > 2 * updatePeriod) workout.updatesUntilSync = 0;
  workout.isUpdating = true;
  try {
    await updateNow(workout);
  } catch (error) {
    log.error(`updateScore failed: ${describeError(error)}`);
  } finally {
    workout.isUpdating = false;
    workout.updatesUntilSync -= 1;
    workout.lastUpdateTime = Date.now();
  }
}

/** The stored record, with the version that an update may have brought since. */
async function readRecord({ recordId, session, personId, dataSource }: Workout) {
  const endTime = session.endTime ?? session.startTime;
  const newest = toRecord(session, endTime, await personId, await dataSource);
  if (!recordId) return newest;

  const record = await getUnsavedLiveWorkoutByID(recordId);
  const { chronelSessionID, version } = newest;
  return record && { ...record, chronelSessionID, version };
}

/**
 * Sends a stopped workout after the band's last sync. Resolves to whether nothing of it has to
 * wait. Never rejects.
 */
export async function sendLastUpdate(workout: Workout): Promise<boolean> {
  try {
    await syncBand(workout.session);
    // The person may have signed out, or may be deleting all data.
    const outcome = await store(workout, async () =>
      workout.phase === 'stopped' ? readRecord(workout) : null,
    );
    // The person may have changed the session on its page, which ends the record.
    const wasTakenOver = outcome.type === 'Dropped' && (await readRecord(workout)) === null;
    if (wasTakenOver) workout.didLastUpdateFail = false;
    else await noteOutcome(workout, outcome);
    // The last sync was before the workout had its full length, so the programs are updated again.
    if (outcome.type === 'Stored') {
      updateLabsForManualSession(
        DateTime.fromISO(workout.session.startTime),
        activitySessionDomain,
        activitySessionModificationUpdate,
      );
    }

    return wasTakenOver || outcome.type === 'Stored' || outcome.type === 'Impossible';
  } catch (error) {
    log.error(`The last update failed: ${describeError(error)}`);
    workout.didLastUpdateFail = true;
    return false;
  }
}
