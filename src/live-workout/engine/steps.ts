/** How far one workout has come. Until its countdown has ended, the phone has nothing of it. */
export type LiveWorkoutPhase =
  | 'none'
  | 'running'
  | 'paused'
  /** Its last update is under way. */
  | 'stopped'
  /** Only its record is left. The next pass over the waiting ones sends it. */
  | 'waiting'
  | 'ended';

export type LiveWorkoutEvent =
  | 'started'
  /** The band knows better when it began, or which pauses it had. */
  | 'corrected'
  | 'paused'
  | 'resumed'
  /** By the person, the band, or after the longest time. */
  | 'stopped'
  // A restart has found it in storage.
  | 'foundRunning'
  | 'foundPaused'
  | 'foundStopped'
  /** Or the service will never want it. */
  | 'lastUpdateSaved'
  | 'lastUpdateFailed'
  /** A sign-out, or another person. */
  | 'personLeft'
  /** The person deletes all data. */
  | 'deleted';

/** Each is waited for before the next begins, but for the updates and the set profile. */
export type LiveWorkoutAction =
  | 'writeStart'
  | 'writeChange'
  /** The last update sends the record itself. */
  | 'keepFromPass'
  | 'writeRecord'
  | 'removeRecord'
  /** To the listeners and to who waits for the final summary. */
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

// Killed between any two actions, a workout is in the keys, in a record, or in the service.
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
    // The record may have been refused at first.
    lastUpdateFailed: step('waiting', 'reportEnd', 'writeRecord', ...LEAVE_KEYS),
    personLeft: step('waiting', 'reportEnd', 'writeRecord', ...LEAVE_KEYS),
    deleted: forget,
  },
  waiting: {},
  ended: {},
};

/** An event that has no place in a phase changes nothing. */
export function takeLiveWorkoutStep(
  phase: LiveWorkoutPhase,
  event: LiveWorkoutEvent,
): LiveWorkoutStep | undefined {
  return LIVE_WORKOUT_STEPS[phase][event];
}
