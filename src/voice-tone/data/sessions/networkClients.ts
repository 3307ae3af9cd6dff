import type { FetchPolicy } from '#platform/health-data';
import type { TimeWindow } from '#platform/relative-time';

import type { VbmDailySummary, VbmSession, VbmSessionHistory } from '../records';

/**
 * The window's day, as the service tells it. Rejects with a `NetworkNotReachableError` without a
 * network. Not built yet: every day is empty.
 */
export async function getVbmDailySummary(
  _day: TimeWindow,
  _fetchPolicy?: FetchPolicy,
): Promise<VbmDailySummary> {
  return { sessions: [], dailyAggregation: {} };
}

/** It never rejects. Not built yet: nobody answers. */
export async function getVbmSessionHistory(): Promise<VbmSessionHistory> {
  return { hasVbmSessions: null, latestVbmSessionStartDateTime: null };
}

/** With its segments. Rejects when neither phone nor service has it. Not built yet: none has. */
export async function getSessionDetails(sessionId: string): Promise<VbmSession> {
  throw new Error(`Cannot find session ${sessionId}.`);
}

/** Settles as the operation does, or rejects in time. Not built yet: has no time limit. */
export function timeoutGuard<Result>(
  operation: Promise<Result>,
  _milliseconds: number,
): Promise<Result> {
  return operation;
}
