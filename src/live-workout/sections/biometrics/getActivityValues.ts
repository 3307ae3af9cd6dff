import { Duration } from 'luxon';

import type { ActivityWorkoutSession } from '#activity/data';
import type { ActivityValues } from '#activity/sessions';

/** The edit form's initial values. Null for a workout without a start or a length. */
export function getActivityValues(session: ActivityWorkoutSession | null): ActivityValues | null {
  if (!session?.startTime || session.durationMilliseconds === null) return null;

  const { hours, minutes, seconds } = Duration.fromMillis(session.durationMilliseconds).shiftTo(
    'hours',
    'minutes',
    'seconds',
  );
  return {
    activityType: session.sessionSubtype ?? undefined,
    activityStartTime: session.startTime,
    activityTotalTime: { hours, minutes, seconds },
    activityId: session.sessionId,
    activityVersion: session.version,
  };
}
