import type { PageParams } from '#core/navigation';

import type { WorkoutEdge } from './sessions/ActivitySummaryWorkout';

/**
 * The parameters of a workout's page. It shows what the summary knows until the session is loaded.
 */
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
