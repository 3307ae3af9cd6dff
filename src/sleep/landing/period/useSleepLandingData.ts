import { useMemo } from 'react';

import { resolvePageErrorType } from '#biometrics/data';
import { useAskAgain } from '#platform/loading';
import {
  createRelativeTime,
  createRelativeTimeWeek,
  relativeTimeContainsNow,
  type TimeWindow,
} from '#platform/relative-time';
import { useNetworkStatus } from '#platform/utilities';

import { useSleepSummary, type SleepSummarySchema } from '../../data/summary';
import type { SleepLandingDataProps } from './SleepLandingDataProps';
import {
  DEFAULT_SLEEP_LANDING_DATA_VALUES,
  translateSchemaDayToDataProps,
  translateSchemaNonDayToDataProps,
} from './translateSummary';

function translate(
  summary: SleepSummarySchema | null,
  week: SleepSummarySchema | null,
  isDay: boolean,
): SleepLandingDataProps {
  if (summary?.type === 'D') {
    return translateSchemaDayToDataProps(summary, week?.type === 'W' ? week : null);
  }
  if (summary) return translateSchemaNonDayToDataProps(summary);
  return {
    ...DEFAULT_SLEEP_LANDING_DATA_VALUES,
    dataAggregationType: isDay ? 'Single' : 'Average',
  };
}

/** The summary of the shown period. A day also reads its week. */
export function useSleepLandingData({ middleTime, granularity }: TimeWindow) {
  const isDay = granularity === 'D';
  const relativeTime = useMemo(
    () => createRelativeTime(middleTime, granularity),
    [middleTime, granularity],
  );
  const shown = useSleepSummary(relativeTime);
  const around = useSleepSummary(isDay ? createRelativeTimeWeek(middleTime) : relativeTime);
  const network = useNetworkStatus();

  const dataProps = useMemo(
    () => translate(shown.summary, around.summary, isDay),
    [shown.summary, around.summary, isDay],
  );

  async function refresh(): Promise<void> {
    await Promise.all([shown.refresh(), isDay && around.refresh()]);
  }
  // A failure counts even when there are older figures to show.
  const hasFailed = shown.state === 'Error' || around.state === 'Error';
  useAskAgain(hasFailed ? 'failed' : undefined, () => void refresh());

  return {
    relativeTime,
    sleepSummarySchema: shown.summary,
    /** What is known of the week around a day, else of the period itself. */
    around,
    dataProps,
    /** Whether the period is loading, with nothing to show yet. */
    isLoading: shown.summary === null && shown.state === 'Loading',
    /** The error that shows in place of figures. */
    errorType: resolvePageErrorType(network, shown.summary !== null, shown.state === 'Error'),
    refresh,
    /** For a pull that also syncs, since the sync brings today's night. */
    async refreshIfNotToday(): Promise<void> {
      if (!isDay || !relativeTimeContainsNow(relativeTime)) await refresh();
    },
  };
}
