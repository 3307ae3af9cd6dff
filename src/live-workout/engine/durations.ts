const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;

/** Every span of a live workout, in milliseconds. Tests and the preview shorten them. */
export const liveWorkoutDurations = {
  countdown: 3 * SECOND_MS,
  longestWorkout: 24 * 60 * MINUTE_MS,

  // How often the workout is sent. The band syncs at every third update, once the service has the
  // workout.
  updatePeriod: MINUTE_MS,
  waitForSync: 10 * SECOND_MS,
  waitForServiceCall: 10 * SECOND_MS,
  waitForBand: 3 * SECOND_MS,

  // How long a problem must last before the screens show it.
  warningDelay: 2 * SECOND_MS,
  /** How often the screens check whether a shown problem has ended. */
  warningPeriod: 3 * SECOND_MS,
  foregroundDelay: 2 * SECOND_MS,
  /** How old a heart rate may be and still be shown. */
  freshHeartRate: 5 * SECOND_MS,
};

export const UPDATES_PER_SYNC = 3;
