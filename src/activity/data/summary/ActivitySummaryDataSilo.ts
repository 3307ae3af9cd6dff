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

export interface ActivitySummaryRequest {
  relativeTime: RelativeTime;
}

const REQUESTS = { D: requestDay, W: requestWeek, M: requestMonth };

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
