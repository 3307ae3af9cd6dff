import type { SessionAggregationMetadata, VbmDailyAggregation } from './VbmDailySummary';
import type { VbmSession } from './VbmSession';

/** Not built yet: knows nothing of any session. */
export function getSessionAggregationMetadata(
  _session: VbmSession | undefined,
): SessionAggregationMetadata {
  return {};
}

/** Folds a session into the day, which it changes in place. Not built yet: leaves it as it is. */
export function updateAggregation(
  _aggregation: VbmDailyAggregation,
  _metadata: SessionAggregationMetadata,
): void {}

/** Takes the extremes of these sessions anew, in place. Not built yet: leaves them as they are. */
export function updateExtremeValues(
  _aggregation: VbmDailyAggregation,
  _sessions: readonly VbmSession[],
): void {}

/** Whether the day has enough speech for its extremes. Not built yet: it never has. */
export function shouldShowDailyAggregation(_sessions: readonly VbmSession[]): boolean {
  return false;
}
