/** The phases of a workout. Until its countdown has ended, the phone has nothing of it. */
export type LiveWorkoutPhase =
  | 'none'
  | 'running'
  | 'paused'
  /** The workout's last update is under way. */
  | 'stopped'
  /** Only the workout's record is left. The next pass over the waiting ones sends it. */
  | 'waiting'
  | 'ended';

export type LiveWorkoutEvent =
  | 'started'
  /** The band has corrected the start or the pauses. */
  | 'corrected'
  | 'paused'
  | 'resumed'
  /** Stopped by the person, by the band, or after the longest time. */
  | 'stopped'
  // A restart has found the running workout in storage.
  | 'foundRunning'
  | 'foundPaused'
  | 'foundStopped'
  /** The service has the workout, or will never accept it. */
  | 'lastUpdateSaved'
  | 'lastUpdateFailed'
  /** The person has signed out, or another one has signed in. */
  | 'personLeft'
  /** The person deletes all data. */
  | 'deleted';

/**
 * Each action is awaited before the next begins, except for the updates and for setting the
 * profile.
 */
export type LiveWorkoutAction =
  | 'writeStart'
  | 'writeChange'
  /** Keeps passes from sending the record, as the last update does it. */
  | 'keepFromPass'
  | 'writeRecord'
  | 'removeRecord'
  /** Reports the end to the listeners, and to callers who wait for the final summary. */
  | 'reportEnd'
  | 'removeKeys'
  | 'setExerciseProfile'
  | 'resetExerciseProfile'
  | 'startUpdates'
  | 'stopUpdates'
  | 'sendLastUpdate';

interface LiveWorkoutStep {
  to: LiveWorkoutPhase;
  actions: readonly LiveWorkoutAction[];
}

const step = (to: LiveWorkoutPhase, ...actions: LiveWorkoutAction[]): LiveWorkoutStep => ({
  to,
  actions,
});

const LEAVE_KEYS = ['resetExerciseProfile', 'removeKeys'] as const;

const stop = step(
  'stopped',
  'stopUpdates',
  'writeChange',
  'keepFromPass',
  'writeRecord',
  'sendLastUpdate',
);
const leave = step(
  'waiting',
  'stopUpdates',
  'writeChange',
  'writeRecord',
  'reportEnd',
  ...LEAVE_KEYS,
);
const forget = step('ended', 'stopUpdates', 'removeRecord', 'reportEnd', ...LEAVE_KEYS);

// The order matters: if the application is killed between two actions, the workout must be in the
// keys, in a record, or in the service.
const LIVE_WORKOUT_STEPS: Readonly<
  Record<LiveWorkoutPhase, Partial<Record<LiveWorkoutEvent, LiveWorkoutStep>>>
> = {
  none: {
    started: step('running', 'writeStart', 'startUpdates', 'setExerciseProfile'),
    foundRunning: step('running', 'startUpdates'),
    foundPaused: step('paused', 'startUpdates'),
    foundStopped: step('waiting', 'writeRecord', ...LEAVE_KEYS),
  },
  running: {
    corrected: step('running', 'writeChange'),
    paused: step('paused', 'writeChange'),
    stopped: stop,
    personLeft: leave,
    deleted: forget,
  },
  paused: {
    corrected: step('paused', 'writeChange'),
    resumed: step('running', 'writeChange', 'startUpdates'),
    stopped: stop,
    personLeft: leave,
    deleted: forget,
  },
  stopped: {
    lastUpdateSaved: step('ended', 'reportEnd', 'removeRecord', ...LEAVE_KEYS),
    // Writing the record may have failed the first time.
    lastUpdateFailed: step('waiting', 'reportEnd', 'writeRecord', ...LEAVE_KEYS),
    personLeft: step('waiting', 'reportEnd', 'writeRecord', ...LEAVE_KEYS),
    deleted: forget,
  },
  waiting: {},
  ended: {},
};

/** The next step. Undefined if the event isn't possible in this phase. */
export function takeLiveWorkoutStep(
  phase: LiveWorkoutPhase,
  event: LiveWorkoutEvent,
): LiveWorkoutStep | undefined {
  return LIVE_WORKOUT_STEPS[phase][event];
}
