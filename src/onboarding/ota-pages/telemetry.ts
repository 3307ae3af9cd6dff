import { createAnalyticsTracker, createEventLogger } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';

const OTA_CHECK_METRICS = [
  'FailureViewShown',
  'FailureSuggestRebootViewShown',
  'SuggestFactoryResetViewShown',
  'AcceptOptional',
  'RetryOptional',
  'RetryForced',
  'OptionalOtaError',
  'OptionalEndToEndOtaStart',
  'ForcedEndToEndOtaStart',
  'OptionalEndToEndOtaSuccess',
  'ForcedEndToEndOtaSuccess',
  'OptionalOtaSuccessRate',
  'ForcedOtaSuccessRate',
] as const;

const otaWorkflowMetrics = createMetrics({
  serviceName: 'RivuzeAppOobe',
  metrics: { otaCheck: OTA_CHECK_METRICS },
});

export function countOtaCheck(metric: (typeof OTA_CHECK_METRICS)[number], value = 1): void {
  otaWorkflowMetrics.recordCounter('otaCheck', metric, value);
}

export const otaWorkflowPageTracker = createAnalyticsTracker();
export const otaWorkflowAnalyticEventLogger = createEventLogger();
