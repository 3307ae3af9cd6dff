/*
 * Names the picker's metrics under one service; the two helper entries list the counters that
 * `useMonthlyEntries` records.
 */
import { createMetrics } from '#platform/metrics';

export const calendarPickerMetrics = createMetrics({
  serviceName: 'RivuzeShellCalendars',
  metrics: {
    InitialRenderLatency: [],
    'helpers.useMonthlyBatchUpdate': ['addToBuffer.illegalDayNumberDetected'],
    'helpers.useVerySimpleProgressiveLoading': ['onVisibleMonthsChange.loadDomainDataRejected'],
  },
});
