/** An event's attributes. Those without a value are left out. */
export type AnalyticsAttributes = Readonly<Record<string, string | undefined>>;

export type AnalyticsMetrics = Readonly<Record<string, number>>;

export interface AnalyticsEvent {
  name: string;
  attributes?: AnalyticsAttributes;
  metrics?: AnalyticsMetrics;
}

/**
 * Logs an event. Resolves when it has been passed on, and never rejects: `void logEvent(…)` is
 * safe.
 */
export type EventLogger = (
  event: AnalyticsEvent | string,
  attributes?: AnalyticsAttributes,
  metrics?: AnalyticsMetrics,
) => Promise<void>;
