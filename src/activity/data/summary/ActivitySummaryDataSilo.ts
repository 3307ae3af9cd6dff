import { printRelativeTime, type RelativeTime } from '#platform/relative-time';
import {
  createDataSilo,
  createDataSiloMetricsListener,
  createRivuzeDataSourceError,
  type DataSilo,
} from '#platform/silo';

import { activityDataInvalidationMetrics } from '../activityDataInvalidationMetrics';
import type { ActivitySummaryData } from './ActivitySummarySchema';
import { requestDay, requestMonth, requestWeek } from './requests';

interface ActivitySummaryRequest {
  relativeTime: RelativeTime;
}

const REQUESTS = { D: requestDay, W: requestWeek, M: requestMonth };

/** The printed periods that were asked for in this run. */
const everLoaded = new Set<string>();

/** The very object that screens have already, if nothing has changed: so nothing is drawn again. */
function preferKnown(known: ActivitySummaryData | null, loaded: ActivitySummaryData) {
  return known && JSON.stringify(known) === JSON.stringify(loaded) ? known : loaded;
}

/** Days, weeks and months. One that is running is kept until midnight, a past one for good. */
export const ActivitySummaryDataSilo: DataSilo<ActivitySummaryRequest, ActivitySummaryData> =
  createDataSilo<ActivitySummaryRequest, ActivitySummaryData>(
    {
      buildKey: ({ relativeTime }) => `ActivitySummary-${printRelativeTime(relativeTime)}`,

      async loadData({ relativeTime }, { fetchPolicy }) {
        if (relativeTime.granularity === 'Y') {
          return createRivuzeDataSourceError(new Error('Not Yet Implemented'));
        }
        everLoaded.add(printRelativeTime(relativeTime));
        const result = await REQUESTS[relativeTime.granularity](relativeTime, fetchPolicy);
        if (result.type === 'Error') return result;

        const known = ActivitySummaryDataSilo.getCachedData({ relativeTime });
        return { ...result, data: preferKnown(known, result.data) };
      },
    },
    'DataSiloInvalidation',
    activityDataInvalidationMetrics,
  );

ActivitySummaryDataSilo.addEventListener(createDataSiloMetricsListener('ActivitySummary'));

/** Passes over what was never loaded: after a long time that is hundreds, and each mark is measured. */
export async function invalidatePeriods(periods: readonly RelativeTime[]): Promise<void> {
  await Promise.all(
    periods
      .filter((period) => everLoaded.has(printRelativeTime(period)))
      .map((relativeTime) => ActivitySummaryDataSilo.invalidate({ relativeTime })),
  );
}
