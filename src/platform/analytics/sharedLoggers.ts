import type { AnalyticsAttributes, AnalyticsMetrics } from './events/AnalyticsEvent';
import { createEventLogger } from './events/createEventLogger';
import { createAnalyticsTracker } from './tracking/createAnalyticsTracker';

export const platformLogEvent = createEventLogger();

// Event loggers for pages that belong to no domain: profile, settings, devices and help.

export const appDomainLogEvent = createEventLogger();

export const appDomainTrackAnalytics = createAnalyticsTracker();

export function sendAppDomainLogEvent(
  name: string,
  attributes?: AnalyticsAttributes,
  metrics?: AnalyticsMetrics,
): void {
  void appDomainLogEvent(name, attributes, metrics);
}
