import type { ActivityWorkoutSession } from './ActivityWorkoutSession';

/**
 * A workout's length without its pauses, for places that show only one length. Null if it has none.
 */
export function getActiveMilliseconds<Length extends number | null>({
  startTime,
  durationMilliseconds,
  activityPause,
}: Pick<ActivityWorkoutSession, 'startTime' | 'activityPause'> & {
  durationMilliseconds: Length;
}): Length | number {
  if (!startTime || durationMilliseconds === null) return durationMilliseconds;

  const start = startTime.toMillis();
  const end = start + durationMilliseconds;
  const paused = (activityPause ?? []).reduce((sum, { pauseStartTime, pauseEndTime }) => {
    const from = Math.max(start, Date.parse(pauseStartTime));
    const until = Math.min(end, pauseEndTime === null ? end : Date.parse(pauseEndTime));
    return from < until ? sum + until - from : sum;
  }, 0);
  return durationMilliseconds - paused;
}
