/** How far one workout has come. Until its countdown has ended, the phone has nothing of it. */
export type LiveWorkoutPhase =
  | 'none'
  | 'running'
  | 'paused'
  /** Its last update is under way. */
  | 'stopped'
  /** Only its waiting record is left, for the next pass. */
  | 'waiting'
  | 'ended';

export type LiveWorkoutEvent =
  | 'started'
  | 'paused'
  | 'resumed'
  /** By the person, the band, or after the longest time. */
  | 'stopped'
  // A restart has found it in storage. A stop time makes it a stopped one.
  | 'foundRunning'
  | 'foundPaused'
  | 'foundStopped'
  | 'lastUpdateSaved'
  | 'lastUpdateFailed'
  /** A pass has brought the record to the service, or found that it is no longer wanted. */
  | 'recordSettled'
  /** A sign-out, or another person. */
  | 'personLeft';

/** Each is waited for before the next begins, but for the updates, which go on by themselves. */
export type LiveWorkoutAction =
  | 'writeStart'
  | 'writePauseStart'
  | 'writePause'
  | 'writeStop'
  | 'writeRecord'
  | 'removeRecord'
  | 'removeKeys'
  | 'setExerciseProfile'
  | 'resetExerciseProfile'
  | 'startUpdates'
  | 'stopUpdates'
  | 'sendLastUpdate';

export interface LiveWorkoutStep {
  to: LiveWorkoutPhase;
  actions: readonly LiveWorkoutAction[];
}

const step = (to: LiveWorkoutPhase, ...actions: LiveWorkoutAction[]): LiveWorkoutStep => ({
  to,
  actions,
});

// Killed between any two actions, a workout is in the keys, in a record, or in the service.
export const LIVE_WORKOUT_STEPS: Readonly<
  Record<LiveWorkoutPhase, Partial<Record<LiveWorkoutEvent, LiveWorkoutStep>>>
> = {
  none: {
    started: step('running', 'writeStart', 'setExerciseProfile', 'startUpdates'),
    foundRunning: step('running', 'startUpdates'),
    foundPaused: step('paused'),
    foundStopped: step('waiting', 'writeRecord', 'removeKeys', 'resetExerciseProfile'),
  },
  running: {
    paused: step('paused', 'stopUpdates', 'writePauseStart'),
    stopped: step('stopped', 'stopUpdates', 'writeStop', 'writeRecord', 'sendLastUpdate'),
    personLeft: step(
      'waiting',
      'stopUpdates',
      'writeStop',
      'writeRecord',
      'removeKeys',
      'resetExerciseProfile',
    ),
  },
  paused: {
    resumed: step('running', 'writePause', 'startUpdates'),
    stopped: step('stopped', 'writePause', 'writeStop', 'writeRecord', 'sendLastUpdate'),
    personLeft: step(
      'waiting',
      'writePause',
      'writeStop',
      'writeRecord',
      'removeKeys',
      'resetExerciseProfile',
    ),
  },
  stopped: {
    lastUpdateSaved: step('ended', 'removeRecord', 'removeKeys', 'resetExerciseProfile'),
    lastUpdateFailed: step('waiting', 'removeKeys', 'resetExerciseProfile'),
    personLeft: step('waiting', 'removeKeys', 'resetExerciseProfile'),
  },
  waiting: {
    recordSettled: step('ended', 'removeRecord'),
  },
  ended: {},
};

/** An event that has no place in a phase changes nothing. */
export function takeLiveWorkoutStep(
  phase: LiveWorkoutPhase,
  event: LiveWorkoutEvent,
): LiveWorkoutStep {
  return LIVE_WORKOUT_STEPS[phase][event] ?? step(phase);
}
