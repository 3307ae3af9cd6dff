import {
  getTraining,
  hasTrainingChanged,
  type BaseServices,
  type Training,
} from '#camera-workouts/base';
import { perfNow, type WorkoutActivityState } from '#camera-workouts/vocabulary';
import { ONE_SECOND_MS } from '#platform/utilities';

export interface WorkoutActivity {
  state: WorkoutActivityState;
  /** A reading of `perfNow`. */
  changedOn: number;
}

/** With a count of 0 no cue may follow. */
type ActivityListener = (activity: WorkoutActivity, count: number) => void;

/** How the person keeps up. Only interactive workouts have one, and it tells their sequencer itself. */
export interface WorkoutActivityMonitor {
  startMonitoringActivity(): void;
  /** Returns the function that ends it. */
  subscribe(listener: ActivityListener): () => void;
  dispose(): void;
}

const REST_AFTER = 8 * ONE_SECOND_MS;
/** After so long without a repetition. */
const IDLE_STATES: readonly (readonly [WorkoutActivityState, milliseconds: number])[] = [
  ['REST', REST_AFTER],
  ['WAITING', 15 * ONE_SECOND_MS],
  ['INACTIVE', 30 * ONE_SECOND_MS],
  ['WORKOUT_STOPPED', 90 * ONE_SECOND_MS],
];

/** Between two repetitions, averaged over the last three. */
const FAST_BELOW = 1.2 * ONE_SECOND_MS;
const SLOW_ABOVE = 5 * ONE_SECOND_MS;
const REPETITIONS_OF_PACE = 4;

/** From the times of the latest repetitions. One or two tell nothing yet. */
function getPace(times: readonly number[]): WorkoutActivityState {
  const [first] = times;
  const last = times.at(-1);
  if (first === undefined || last === undefined || times.length < 3) return 'NORMAL';
  const interval = (last - first) / (times.length - 1);
  if (interval < FAST_BELOW) return 'FAST_PACE';
  return interval > SLOW_ABOVE ? 'SLOW_PACE' : 'NORMAL';
}

interface Services extends Pick<BaseServices, 'logger' | 'statumState' | 'timeouts'> {
  videoSequencer: { onWorkoutActivityStateChange: ActivityListener };
}

export function createWorkoutActivityMonitor(services: Services): WorkoutActivityMonitor {
  const { logger, statumState, timeouts, videoSequencer } = services;
  const listeners = new Set<ActivityListener>([videoSequencer.onWorkoutActivityStateChange]);
  let activity: WorkoutActivity = { state: 'INIT', changedOn: perfNow() };
  let last: Training | undefined;
  let times: readonly number[] = [];
  let cancelTimers: readonly (() => void)[] = [];
  let stopFollowing: (() => void) | undefined;

  function change(state: WorkoutActivityState, count: number) {
    if (state === activity.state) return;
    logger.info(`The person's activity is ${state}`);
    activity = { state, changedOn: perfNow() };
    for (const listener of listeners) listener(activity, count);
  }

  function stopTimers() {
    for (const cancel of cancelTimers) cancel();
    cancelTimers = [];
  }

  function waitForRepetition(count: number) {
    stopTimers();
    cancelTimers = IDLE_STATES.map(([state, milliseconds]) =>
      timeouts.setTimeout(`activity ${state}`, () => change(state, count), milliseconds),
    );
  }

  function follow(training: Training) {
    const { count, identity, isPaused } = training;
    const isGoingOn = last?.identity === identity && !last?.isPaused;
    const countBefore = last?.count;
    last = training;

    // Nobody is expected to train, or they begin anew.
    if (identity === undefined || isPaused || !isGoingOn) {
      stopTimers();
      times = [];
      change('INIT', 0);
      if (identity !== undefined && !isPaused) waitForRepetition(count);
      return;
    }
    if (count === countBefore) return;

    const now = perfNow();
    // Who has rested isn't slow.
    const isResumed = now - (times.at(-1) ?? now) >= REST_AFTER;
    times = isResumed ? [now] : [...times, now].slice(-REPETITIONS_OF_PACE);
    change(getPace(times), count);
    waitForRepetition(count);
  }

  return {
    startMonitoringActivity() {
      stopFollowing ??= statumState.subscribeWith(
        'workoutActivity',
        getTraining,
        follow,
        hasTrainingChanged,
      );
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    dispose() {
      logger.info('Disposing WorkoutActivityMonitor');
      stopFollowing?.();
      stopTimers();
      listeners.clear();
    },
  };
}
