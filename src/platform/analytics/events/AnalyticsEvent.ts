/** An attribute without a value is left out. */
export type AnalyticsAttributes = Readonly<Record<string, string | undefined>>;

export type AnalyticsMetrics = Readonly<Record<string, number>>;

export interface AnalyticsEvent {
  name: string;
  attributes?: AnalyticsAttributes;
  metrics?: AnalyticsMetrics;
}

/** Resolves when the event has been handed on, and never rejects: `void logEvent(…)` is safe. */
export type EventLogger = (
  event: AnalyticsEvent | string,
  attributes?: AnalyticsAttributes,
  metrics?: AnalyticsMetrics,
) => Promise<void>;
