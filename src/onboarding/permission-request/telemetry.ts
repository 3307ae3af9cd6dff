import { createAnalyticsTracker, createEventLogger } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';

const permissionRequestWorkflowMetrics = createMetrics({
  serviceName: 'RivuzeAppOobe',
  metrics: { oobeBatteryNotificationsEnabled: ['Count'] },
});

const permissionRequestWorkflowAnalyticEventLogger = createEventLogger();

export const permissionRequestWorkflowPageTracker = createAnalyticsTracker();

export function reportAnswer(accepted: boolean): void {
  permissionRequestWorkflowMetrics.recordCounter(
    'oobeBatteryNotificationsEnabled',
    'Count',
    Number(accepted),
  );
  void permissionRequestWorkflowAnalyticEventLogger(
    accepted ? 'oobe_battery_notification_allow' : 'oobe_battery_notification_skip',
  );
}
