import type { LiveWorkoutFailure } from './LiveWorkout';
import type { LiveWorkoutApiManager } from './LiveWorkoutApiManager';

const NOTHING_HELD: LiveWorkoutFailure = {
  type: 'Failure',
  error: { type: 'WorkoutNotExistsError' },
};

/** Not built yet: no workout ever starts. */
export const singletonLiveWorkoutApiManager: LiveWorkoutApiManager = {
  startLiveWorkout: () => ({ type: 'Failure', error: { type: 'WorkoutOperationFailedError' } }),
  stopLiveWorkout: () => Promise.resolve(NOTHING_HELD),
  pauseLiveWorkout: () => NOTHING_HELD,
  resumeLiveWorkout: () => Promise.resolve(NOTHING_HELD),
  registerStateUpdateListener: () => () => {},
  registerDataUpdateListener: () => () => {},
  unsubscribeFitnessDataAndLiveWorkoutUpdater() {},
};
