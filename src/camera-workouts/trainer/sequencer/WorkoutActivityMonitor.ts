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
  /** The time of the last change, as a reading of `perfNow`. */
  changedOn: number;
}

/** Called when the activity changes. If the count is 0, no cue may follow. */
type ActivityListener = (activity: WorkoutActivity, count: number) => void;

/**
 * Watches how fast the person trains. Only interactive workouts use it, and it reports to their
 * sequencer directly.
 */
export interface WorkoutActivityMonitor {
  startMonitoringActivity(): void;
  /** Returns a function that ends the subscription. */
  subscribe(listener: ActivityListener): () => void;
  dispose(): void;
}

const REST_AFTER = 8 * ONE_SECOND_MS;
/** The states after a time without a repetition. */
const IDLE_STATES: readonly (readonly [WorkoutActivityState, milliseconds: number])[] = [
  ['REST', REST_AFTER],
  ['WAITING', 15 * ONE_SECOND_MS],
  ['INACTIVE', 30 * ONE_SECOND_MS],
  ['WORKOUT_STOPPED', 90 * ONE_SECOND_MS],
];

/** The limits for the time between two repetitions, which is averaged over the last three. */
const FAST_BELOW = 1.2 * ONE_SECOND_MS;
const SLOW_ABOVE = 5 * ONE_SECOND_MS;
const REPETITIONS_OF_PACE = 4;

/** The person's pace by the latest repetitions. One or two aren't enough to tell. */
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

    // The exercise hasn't begun, is paused, or has begun again.
    if (identity === undefined || isPaused || !isGoingOn) {
      stopTimers();
      times = [];
      change('INIT', 0);
      if (identity !== undefined && !isPaused) waitForRepetition(count);
      return;
    }
    if (count === countBefore) return;

    const now = perfNow();
    // A rest doesn't count for the pace.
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
