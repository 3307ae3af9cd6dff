import type { PageParams } from '#core/navigation';

import type { WorkoutEdge } from './sessions/ActivitySummaryWorkout';

/** All that a summary knows of a workout: its page shows that until the session is loaded. */
export function createSessionPageParams(
  edge: WorkoutEdge,
): PageParams['ActivitySessionDetailsPage'] {
  return {
    sessionId: edge.id,
    sessionVersion: edge.version,
    sessionSubtype: edge.sessionSubtype ?? undefined,
    sessionCreation: edge.creationType,
    sessionStartTime: edge.startTime,
    sessionEndTime: edge.endTime,
    sessionSummary: edge.sessionSummary,
  };
}
