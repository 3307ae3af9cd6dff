import { DateTime } from 'luxon';

import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { createDataSilo } from '#platform/silo';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { getVbmDailySummary } from '../sessions';

export const createTimeWindowForToday = (): TimeWindow => createTimeWindow('D');

/** One entry for each day, until midnight. Not built yet: nothing of it is measured. */
export const VbmSummaryDataSilo = createDataSilo<{ timeWindow: TimeWindow }, VbmDailySummary>(
  {
    buildKey: ({ timeWindow }) => `VbmSummary-${serializeTimeWindow(timeWindow)}`,
    loadData: async ({ timeWindow }) => ({
      type: 'Success',
      data: await getVbmDailySummary(timeWindow),
      expirationDate: DateTime.now().endOf('day'),
    }),
  },
  'VbmSummaryDataSiloSource',
);
