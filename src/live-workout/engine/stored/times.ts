import { DateTime } from 'luxon';
import * as v from 'valibot';

import { liveWorkoutDurations } from '../durations';
import type { LiveWorkoutPause, LiveWorkoutTime } from '../LiveWorkout';

export const toLiveWorkoutTime = (milliseconds: number): LiveWorkoutTime =>
  new Date(milliseconds).toISOString();

export const convertNowToLiveWorkoutTimeString = () => toLiveWorkoutTime(Date.now());

/** Reads any ISO 8601 text, and converts it to the common form. */
export const LiveWorkoutTimeSchema = v.pipe(
  v.string(),
  v.transform((text) => DateTime.fromISO(text)),
  v.check((time) => time.isValid),
  v.transform((time) => toLiveWorkoutTime(time.toMillis())),
);

/**
 * Whether the service accepts a workout of this length. If the clock was set back, it's negative.
 */
export function isWorkoutDurationValid(startTime: LiveWorkoutTime, endTime: LiveWorkoutTime) {
  const duration = Date.parse(endTime) - Date.parse(startTime);
  return duration > 0 && duration <= liveWorkoutDurations.longestWorkout;
}

/** The pauses that the service accepts. */
export function sanitizePauseTimes(pauses: readonly LiveWorkoutPause[]): LiveWorkoutPause[] {
  return pauses.filter((pause) => isWorkoutDurationValid(pause.pauseStartTime, pause.pauseEndTime));
}

/** The pauses of a session that ends at the given time. The last one may continue after it. */
export function filterOutIllegalPauseTimes(
  pauses: readonly LiveWorkoutPause[],
  endTime: LiveWorkoutTime,
): LiveWorkoutPause[] {
  return sanitizePauseTimes(
    pauses.map((pause) => ({
      ...pause,
      pauseEndTime: pause.pauseEndTime < endTime ? pause.pauseEndTime : endTime,
    })),
  );
}
