import { createAnalyticsTracker, createEventLogger } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';

export const finishSetupWorkflowMetrics = createMetrics({
  serviceName: 'RivuzeAppOobe',
  metrics: {
    SendProfile: [
      'TelvoError',
      'AccessoryError',
      'SuccessExit',
      'SendProfileAccessoryErrorSuggestRebootShown',
      'SendProfileAccessoryErrorSuggestFactoryResetShown',
      'OobeErrorPageShown',
      'Latency',
      'StoredAccessoryError',
    ],
    oobeFirstRunVideoGetLocation: ['SuccessRate', 'ExecutionTime'],
  },
});

export const finishSetupWorkflowAnalyticEventLogger = createEventLogger();
export const finishSetupWorkflowPageTracker = createAnalyticsTracker();
