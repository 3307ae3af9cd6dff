// Moves a workout through its steps, and does what each asks for.

import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { createLogger, createSerialQueue, describeError, timeout } from '#platform/utilities';

import { liveWorkoutDurations } from './durations';
import { endOnBand } from './endOnBand';
import { tellListeners } from './listeners';
import type { LiveWorkoutSession } from './LiveWorkout';
import { setAccessoryExerciseProfile } from './service/exerciseProfile';
import { keepFromPass } from './service/sendWaitingRecords';
import { endOfOverlong, lastSeenOf, stopAt, toRecord, toSession } from './sessionChanges';
import { takeLiveWorkoutStep, type LiveWorkoutAction, type LiveWorkoutEvent } from './steps';
import { getOngoingLiveWorkout } from './stored/readOngoing';
import {
  generateLocalIDForUnsavedLiveWorkoutUpdates,
  removeUnsavedLiveWorkout,
  saveLiveWorkoutsToRetry,
} from './stored/unsaved';
import {
  resetLiveWorkout,
  setInitializedLiveWorkout,
  setOngoingLiveWorkout,
} from './stored/writeOngoing';
import { sendLastUpdate, sendUpdate } from './updates';
import { isInTraining, setSession, unfinishedWorkouts, type Workout } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

/**
 * One queue for all workouts: a start overwrites the keys, so the workout before must be in a
 * record by then.
 */
const inTurn = createSerialQueue();

/** Saves a workout that an earlier run has left in the keys, and that this run hasn't continued. */
async function keepAbandoned(sessionID: string): Promise<void> {
  const ongoing = await getOngoingLiveWorkout();
  if (!ongoing || ongoing.sessionID === sessionID) return;
  const isKnown = unfinishedWorkouts
    .getValue()
    .some(({ session }) => session.sessionID === ongoing.sessionID);
  if (isKnown) return;

  const session = toSession(ongoing);
  const { endTime = session.startTime, ...ended } = stopAt(
    session,
    ongoing.endTime ?? lastSeenOf(session),
  );
  await saveLiveWorkoutsToRetry(toRecord(ended, endTime, ongoing.personId, ongoing.dataSource));
}

/** Carries out the actions. Each gets the session as it is after the event. */
const PERFORM: Record<
  LiveWorkoutAction,
  (workout: Workout, session: LiveWorkoutSession) => unknown
> = {
  async writeStart(_, session) {
    await keepAbandoned(session.sessionID);
    await setInitializedLiveWorkout(session);
  },
  writeChange: (_, session) => setOngoingLiveWorkout(session),

  keepFromPass(workout, { sessionID }) {
    workout.letPassSendIt = keepFromPass(sessionID);
  },
  async writeRecord(workout, session) {
    const { recordId, personId, dataSource } = workout;
    // Once the record is written, a change on the session's page may have ended it, so it isn't
    // written again.
    if (recordId || !session.endTime) return;
    const record = toRecord(session, session.endTime, await personId, await dataSource);
    workout.recordId = await saveLiveWorkoutsToRetry(record);
  },
  // This also removes a record that was only written in part.
  removeRecord: (_, { startTime, sessionID }) =>
    removeUnsavedLiveWorkout(generateLocalIDForUnsavedLiveWorkoutUpdates(startTime, sessionID)),
  removeKeys: (_, { sessionID }) => resetLiveWorkout(sessionID),

  // This isn't awaited, as a slow band must not keep a pause from being written.
  setExerciseProfile: (_, { activityType }) => void setAccessoryExerciseProfile(activityType),
  resetExerciseProfile: (_, { sessionID, activitySessionOrigin }) =>
    timeout(endOnBand(sessionID, activitySessionOrigin), liveWorkoutDurations.waitForBand),

  startUpdates(workout) {
    clearInterval(workout.timer);
    workout.timer = setInterval(() => goOn(workout), liveWorkoutDurations.updatePeriod);
    goOn(workout);
  },
  stopUpdates: ({ timer }) => clearInterval(timer),
  sendLastUpdate: (workout) => void finish(workout),
  reportEnd(workout) {
    tellListeners(workout, true);
    workout.noteEnd();
  },
};

async function perform(
  actions: readonly LiveWorkoutAction[],
  workout: Workout,
  session: LiveWorkoutSession,
): Promise<void> {
  let isRecordMissing = false;
  for (const action of actions) {
    // Without a record, the keys are the only copy of the workout, so they stay.
    if (action === 'removeKeys' && isRecordMissing) continue;
    try {
      await PERFORM[action](workout, session);
    } catch (error) {
      log.error(`${action} failed for ${session.sessionID}: ${describeError(error)}`);
      isRecordMissing ||= action === 'writeRecord';
    }
  }
}

const COUNTERS: Partial<Record<LiveWorkoutEvent, string>> = {
  paused: 'sessionPausedByUser',
  resumed: 'sessionResumed',
  stopped: 'sessionEnded',
  lastUpdateSaved: 'saveAndCleanWorkout',
  lastUpdateFailed: 'saveAndCleanWorkout',
};

function count(event: LiveWorkoutEvent, before: LiveWorkoutSession): void {
  const { activitySessionOrigin: origin, pauseTimes, pauseStartTime } = before;
  const counter = COUNTERS[event];
  if (counter) recordMetricWithActivityOrigin(origin, [counter], 'Count', 1);
  if (event !== 'stopped') return;
  // The metric only knows the pauses of workouts that end in one.
  const pauses = pauseStartTime ? pauseTimes.length + 1 : 0;
  recordMetricWithActivityOrigin(origin, ['sessionPausedCount'], 'Count', pauses);
}

function noteIfUnfinished(workout: Workout): void {
  const others = unfinishedWorkouts.getValue().filter((other) => other !== workout);
  const isUnfinished = isInTraining(workout) || workout.phase === 'stopped';
  unfinishedWorkouts.next(isUnfinished ? [...others, workout] : others);
}

/**
 * Applies an event to a workout, if it's possible in the present phase. The workout has changed
 * when this returns. The promise resolves once everything is stored, and never rejects.
 */
export function advance(
  workout: Workout,
  event: LiveWorkoutEvent,
  change: (session: LiveWorkoutSession) => LiveWorkoutSession = (session) => session,
): Promise<void> {
  const step = takeLiveWorkoutStep(workout.phase, event);
  // Actions that the same event began earlier may still be under way, so this waits for them.
  if (!step) return inTurn(() => Promise.resolve());

  count(event, workout.session);
  const session = change(workout.session);
  workout.phase = step.to;
  setSession(workout, session);
  if (workout.phase !== 'waiting' && workout.phase !== 'ended') noteIfUnfinished(workout);

  return inTurn(async () => {
    await perform(step.actions, workout, session);
    noteIfUnfinished(workout);
  });
}

async function finish(workout: Workout): Promise<void> {
  const isSaved = await sendLastUpdate(workout);
  await advance(workout, isSaved ? 'lastUpdateSaved' : 'lastUpdateFailed');
  workout.letPassSendIt?.();
}

/** Called after each period, and when the phone has slept. */
export function goOn(workout: Workout): void {
  if (!isInTraining(workout)) return;

  const end = endOfOverlong(workout.session);
  if (end) void advance(workout, 'stopped', (session) => stopAt(session, end, 'autoStopped'));
  else if (workout.phase === 'running') void sendUpdate(workout);
}
