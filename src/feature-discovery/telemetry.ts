/*
 * Gives feature discovery its log, its analytics events and its metrics, and wraps fallible steps
 * so that their failures are logged and counted but not passed on.
 */
import { createEventLogger } from '#platform/analytics';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

const LOG_TAG = 'FeatureDiscovery';

export const log = createLogger(LOG_TAG);

export const notificationLogEvent = createEventLogger();

/**
 * `attempt` records `SuccessRate`, so it needs a method that lists this metric. `OobeComplete`,
 * for example, lists only `Count`.
 */
const methods = {
  OobeComplete: ['Count'],
  NotificationsScheduledOnOobeComplete: ['Count'],
  NewYearNewYouNotificationScheduleComplete: ['Count'],
  OnMainExperienceProcessing: ['SuccessRate'],
  SettingsToggledProcessing: ['SuccessRate'],
  DailyNotificationToggledProcessing: ['SuccessRate'],
  VbcScanOrReminderProcessing: ['SuccessRate'],
  FtueCompletionProcessing: ['SuccessRate'],
  saveFeatureDiscoveryTrackerToAsyncStorage: ['SuccessRate'],
  getFeatureDiscoveryTrackerFromAsyncStorage: ['SuccessRate'],
  clearFeatureDiscoveryTrackerFromAsyncStorage: ['SuccessRate'],
} as const;

export const metrics = createMetrics({ serviceName: 'RivuzeFeatureDiscovery', metrics: methods });

/**
 * Runs a step and counts its success rate. A failure is logged after `failureLine`, and the result
 * is undefined then.
 */
export async function attempt<Result>(
  method: keyof typeof methods,
  failureLine: string,
  step: () => Promise<Result>,
): Promise<Result | undefined> {
  try {
    // Awaited inside the `try`, as a rejection would otherwise pass by the `catch`.
    const result = await step();
    metrics.recordCounter(method, 'SuccessRate', 1);
    return result;
  } catch (error) {
    log.error(`${failureLine} ${describeError(error)}`);
    // Failures count as 0 under the same metric, so its average is the share of successes: three
    // successes and one failure give 0.75.
    metrics.recordCounter(method, 'SuccessRate', 0);
    return undefined;
  }
}
