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

/** The present day, shared by tile, card and page. */
export function useToday(isWanted = true) {
  const summary = useDailySummaryData(DailySummaryDataContext);
  const { error, setCurrentTimeWindow } = summary;

  // This runs after every draw, because midnight and a change of the time zone cause no event.
  useLayoutEffect(() => {
    if (isWanted) setCurrentTimeWindow(createTimeWindowForToday());
  });
  useEffect(() => {
    if (error) log.error(`There is been an error: ${describeError(error)}`);
  }, [error]);
  return summary;
}

/** Today's figures. Undefined until the day is known. */
export const useToneDomainHubData = (): VbmDailyAggregation | undefined =>
  useToday().data?.dailyAggregation;

const useTodaysSessions = (): readonly VbmSession[] | undefined => useToday().data?.sessions;
/** Today's sessions. This is a hook, despite its name. Undefined until the day is known. */
export const getTodaysSessions = useTodaysSessions;

/** Today's data from the service, or else from the phone. Rejects when neither has it. */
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

/** Today's data from the silo, or else from the service or the phone, with calendar events. */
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
