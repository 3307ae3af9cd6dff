import { useEffect, useMemo } from 'react';

import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import type { VbmDailyAggregation, VbmDailySummary, VbmSession } from '../records';
import { askForEvents, withEvents } from './calendarEvents';
import { useDeletedConversations, withoutDeleted } from './deletedConversations';
import { createTimeWindowForToday, loadDay, VbmSummaryDataSilo } from './VbmSummaryDataSilo';

const log = createLogger('HomeAndFeedApi');
const { decorateAsync } = createMetrics({ serviceName: 'VBMHomeAndFeedApi' });

const NO_SESSIONS: readonly VbmSession[] = [];
const NO_FIGURES: VbmDailyAggregation = {};

function useToday(): VbmDailySummary | null {
  const request = { timeWindow: createTimeWindowForToday() };
  const state = VbmSummaryDataSilo.use(request, true);
  const error = state.type === 'Error' ? state.error : undefined;
  useEffect(() => {
    if (error) log.error(`There is been an error: ${describeError(error)}`);
  }, [error]);
  // What was known stays while a load runs, and after one that has failed.
  const told = state.data ?? VbmSummaryDataSilo.getCachedData(request);
  const deleted = useDeletedConversations();
  return useMemo(() => told && withoutDeleted(told, deleted), [told, deleted]);
}

/** Today's aggregation, or an empty one. */
export function useToneDomainHubData(): VbmDailyAggregation {
  return useToday()?.dailyAggregation ?? NO_FIGURES;
}

function useTodaysSessions(): readonly VbmSession[] {
  return useToday()?.sessions ?? NO_SESSIONS;
}
/** A hook too: today's sessions, or none. */
export const getTodaysSessions = useTodaysSessions;

/** Today, from the silo or else the service, with the person's meetings. */
export const getDailySummaryFromCache = decorateAsync('getDailySummaryFromCache')(
  async (): Promise<VbmDailySummary> => {
    const day = createTimeWindowForToday();
    const cached = VbmSummaryDataSilo.getCachedData({ timeWindow: day });
    log.info(
      cached
        ? 'Using data from DataSilo cache to present Hub/Feed'
        : 'DataSilo is empty, issuing GraphQL request',
    );
    return withEvents(withoutDeleted(cached ?? (await loadDay(day))), await askForEvents(day));
  },
);
