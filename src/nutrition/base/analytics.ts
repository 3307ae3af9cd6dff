import { createEventLogger, type AnalyticsEvent, type AnalyticsMetrics } from '#platform/analytics';

const logEvent = createEventLogger();

/** Logs an event, either by its name with its own attributes and figures, or as a whole record. */
export function logNutritionAnalyticsEvent(...event: Parameters<typeof logEvent>): void {
  void logEvent(...event);
}

/** Logs an event of the fixed vocabulary: "INTERACTION", "IMPRESSION" and "WORKFLOW". */
export function logNutritionStandardizedEvent(event: AnalyticsEvent): void {
  logNutritionAnalyticsEvent(event);
}

/** Logs a standardized event with these figures instead of its own. */
export function logNutritionStandardizedEventWithMetrics(
  event: AnalyticsEvent,
  metrics: AnalyticsMetrics,
): void {
  logNutritionAnalyticsEvent({ ...event, metrics });
}

/** An event that says that the person has met an experiment. */
function getCohortixEvent(cohortixId: string, cohortixTreatment: string): AnalyticsEvent {
  return {
    name: 'cohortix_session',
    attributes: { cohortixId, cohortixTreatment },
    metrics: {},
  };
}

export function getCohortixEventFromBoolean(
  cohortixId: string,
  isEnabled: boolean,
): AnalyticsEvent {
  return getCohortixEvent(cohortixId, isEnabled ? 'T1' : 'C');
}
