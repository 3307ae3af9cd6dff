const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;

/** Every span of a live workout, in milliseconds. Tests and the preview shorten them. */
export const liveWorkoutDurations = {
  countdown: 3 * SECOND_MS,
  longestWorkout: 24 * 60 * MINUTE_MS,

  // The updates. The band syncs at every third, once the service has the workout.
  updatePeriod: MINUTE_MS,
  waitForSync: 10 * SECOND_MS,
  waitForServiceCall: 10 * SECOND_MS,
  waitForBand: 3 * SECOND_MS,

  // The screens.
  warningDelay: 2 * SECOND_MS,
  /** A trouble that shows is looked for again. */
  warningPeriod: 3 * SECOND_MS,
  foregroundDelay: 2 * SECOND_MS,
  /** A heart rate that is older isn't shown. */
  freshHeartRate: 5 * SECOND_MS,
};

export const UPDATES_PER_SYNC = 3;
