import { isAppActive, isTimeBetweenAppStateChange, monotonicNow } from '#platform/utilities';

/** Stands for a duration that wasn't spent wholly in the foreground. */
export const IN_BACKGROUND = -1;

const isAppInBackground = (): boolean => !isAppActive();

/** The milliseconds since a time of `monotonicNow`, or `IN_BACKGROUND`. */
export function computeElapseTime(start: number): number {
  const now = monotonicNow();
  const wasAway = isAppInBackground() || isTimeBetweenAppStateChange(start, now);
  return wasAway ? IN_BACKGROUND : now - start;
}
