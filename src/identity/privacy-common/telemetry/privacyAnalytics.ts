import {
  type AnalyticsAttributes,
  type AnalyticsMetrics,
  createAnalyticsTracker,
  createEventLogger,
} from '#platform/analytics';

const send = createEventLogger();

/** Logs events. Neither function fails, and nobody has to wait for them. */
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
