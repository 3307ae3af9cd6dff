import {
  type AnalyticsAttributes,
  type AnalyticsMetrics,
  createAnalyticsTracker,
  createEventLogger,
} from '#platform/analytics';

const send = createEventLogger();

/** Neither operation fails, or has to be waited for. */
export const privacyAnalytics = {
  sendAppDomainLogEvent(
    name: string,
    attributes?: AnalyticsAttributes,
    metrics?: AnalyticsMetrics,
  ): void {
    void send({ name, attributes, metrics });
  },
  logEvent: (name: string): void => void send(name),
};

export const privacyTrackAnalytics = createAnalyticsTracker();
