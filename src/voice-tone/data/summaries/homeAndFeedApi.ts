import type { VbmDailyAggregation, VbmDailySummary, VbmSession } from '../records';

/** A hook: today's aggregation, or an empty one. Not built yet: it is always empty. */
export function useToneDomainHubData(): VbmDailyAggregation {
  return {};
}

/** A hook too: today's sessions, or none. Not built yet: there are none. */
export function getTodaysSessions(): readonly VbmSession[] {
  return [];
}

/** Today, from the silo or else the service. Not built yet: it is always empty. */
export async function getDailySummaryFromCache(): Promise<VbmDailySummary> {
  return { sessions: [], dailyAggregation: {} };
}
