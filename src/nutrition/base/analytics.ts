import { createEventLogger, type AnalyticsEvent, type AnalyticsMetrics } from '#platform/analytics';

const logEvent = createEventLogger();

/** An event by its name, with attributes and figures of its own, or as a whole record. */
export function logNutritionAnalyticsEvent(...event: Parameters<typeof logEvent>): void {
  void logEvent(...event);
}

/** For the events of the fixed vocabulary: "INTERACTION", "IMPRESSION" and "WORKFLOW". */
export function logNutritionStandardizedEvent(event: AnalyticsEvent): void {
  logNutritionAnalyticsEvent(event);
}

/** The figures take the place of the event's own. */
export function logNutritionStandardizedEventWithMetrics(
  event: AnalyticsEvent,
  metrics: AnalyticsMetrics,
): void {
  logNutritionAnalyticsEvent({ ...event, metrics });
}

/** That somebody has met an experiment. */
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
