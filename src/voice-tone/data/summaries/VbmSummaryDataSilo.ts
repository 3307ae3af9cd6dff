import { DateTime } from 'luxon';

import { createPersonMemory } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { createDataSilo, createDataSiloMetricsListener } from '#platform/silo';
import { createLogger } from '#platform/utilities';

import { serializeTimeWindow, type VbmDailySummary } from '../records';
import { getVbmDailySummary } from '../sessions';

const NAME = 'VbmSummaryDataSiloSource';

const log = createLogger(NAME);

const toneDataInvalidationMetrics = createMetrics({
  serviceName: 'ToneDataInvalidation',
  metrics: {
    markAsInvalidated: DECORATED_METRICS,
    queryInvalidated: DECORATED_METRICS,
    clearInvalidation: DECORATED_METRICS,
  },
});

const dailySummaryDataProviderMetricsRecorder = createMetrics({
  serviceName: 'VBMDailySummaryDataProvider',
  metrics: { GetVbmDailySummary: DECORATED_METRICS },
});

const getMeteredSummary =
  dailySummaryDataProviderMetricsRecorder.decorateAsync('GetVbmDailySummary')(getVbmDailySummary);

export const createTimeWindowForToday = (): TimeWindow => createTimeWindow('D');

/** When the service was asked for each day that it has answered. */
const askedAt = createPersonMemory(() => new Map<string, number>());

/** The days' figures, with one entry for each day until midnight. No other cache holds them. */
export const VbmSummaryDataSilo = createDataSilo<{ timeWindow: TimeWindow }, VbmDailySummary>(
  {
    buildKey: ({ timeWindow }) => `VbmSummary-${serializeTimeWindow(timeWindow)}`,
    async loadData({ timeWindow }, { fetchPolicy }) {
      log.info(
        `Query daily summary for ${timeWindow.startTime.toISO()}, with policy ${fetchPolicy}`,
      );
      const start = Date.now();
      const data = await getMeteredSummary(timeWindow);
      askedAt.get().set(serializeTimeWindow(timeWindow), start);
      return { type: 'Success', data, expirationDate: DateTime.now().endOf('day') };
    },
  },
  NAME,
  toneDataInvalidationMetrics,
);

VbmSummaryDataSilo.addEventListener(createDataSiloMetricsListener(NAME, 'VbmDataSilo'));

/** Whether the silo's figures of that day are at least as recent as this time. */
export function isToldSince(timeWindow: TimeWindow, isoTime: string): boolean {
  const time = askedAt.get().get(serializeTimeWindow(timeWindow));
  return time !== undefined && time >= Date.parse(isoTime);
}

/** Gets the day from the silo, or else from the service. Simultaneous calls share an answer. */
export function loadDay(timeWindow: TimeWindow): Promise<VbmDailySummary> {
  const request = { timeWindow };
  return new Promise((resolve, reject) => {
    VbmSummaryDataSilo.addDataListener(request, function listen(_, state) {
      if (state.type === 'Loading') return;
      // The listener is removed later, because the silo may still be adding it.
      queueMicrotask(() => VbmSummaryDataSilo.removeDataListener(request, listen));
      if (state.type === 'Success') resolve(state.data);
      else reject(state.error);
    });
  });
}
