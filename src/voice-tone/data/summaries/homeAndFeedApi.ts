import { useEffect, useLayoutEffect } from 'react';

import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import type { VbmDailyAggregation, VbmDailySummary, VbmSession } from '../records';
import { getDailySummaryOfPhone, withoutDeleted } from '../sessions';
import { askForEvents, withEvents } from './calendarEvents';
import { DailySummaryDataContext } from './DailySummaryDataProvider';
import { useDailySummaryData } from './useDailySummaryData';
import { createTimeWindowForToday, loadDay, VbmSummaryDataSilo } from './VbmSummaryDataSilo';

const log = createLogger('HomeAndFeedApi');
const { decorateAsync } = createMetrics({ serviceName: 'VBMHomeAndFeedApi' });

/** The present day, as tile, card and page share it. */
export function useToday(isWanted = true) {
  const summary = useDailySummaryData(DailySummaryDataContext);
  const { error, setCurrentTimeWindow } = summary;

  // After every draw: midnight and a journey to another time zone tell nobody.
  useLayoutEffect(() => {
    if (isWanted) setCurrentTimeWindow(createTimeWindowForToday());
  });
  useEffect(() => {
    if (error) log.error(`There is been an error: ${describeError(error)}`);
  }, [error]);
  return summary;
}

/** Today's aggregation. Undefined until somebody knows the day. */
export const useToneDomainHubData = (): VbmDailyAggregation | undefined =>
  useToday().data?.dailyAggregation;

const useTodaysSessions = (): readonly VbmSession[] | undefined => useToday().data?.sessions;
/** A hook too: today's sessions. Undefined until somebody knows the day. */
export const getTodaysSessions = useTodaysSessions;

/** From the service, or else from the phone. Rejects when neither knows it. */
async function askForToday(): Promise<VbmDailySummary> {
  const day = createTimeWindowForToday();
  try {
    return await loadDay(day);
  } catch (error) {
    const known = await getDailySummaryOfPhone(day, null);
    if (known) return known;
    throw error;
  }
}

/** Today, from the silo or else whoever knows it, with the person's meetings. */
export const getDailySummaryFromCache = decorateAsync('getDailySummaryFromCache')(
  async (): Promise<VbmDailySummary> => {
    const day = createTimeWindowForToday();
    const cached = VbmSummaryDataSilo.getCachedData({ timeWindow: day });
    log.info(
      cached
        ? 'Using data from DataSilo cache to present Hub/Feed'
        : 'DataSilo is empty, issuing GraphQL request',
    );
    return withEvents(withoutDeleted(cached ?? (await askForToday())), await askForEvents(day));
  },
);
