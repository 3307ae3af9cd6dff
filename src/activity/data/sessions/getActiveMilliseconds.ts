import type { ActivityWorkoutSession } from './ActivityWorkoutSession';

/** Without its pauses: a workout's length wherever that stands alone. Null for one without a length. */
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
