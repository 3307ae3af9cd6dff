import { createEventLogger } from '#platform/analytics';

import type { HeroMetricId } from './heroMetrics';

type EventName = 'IMPRESSION' | 'INTERACTION';

const sendEvent = createEventLogger();

function send(name: EventName, objectName: string, objectType: string, objectValue: string): void {
  const attributes = { domainName: 'Activity', objectName, objectType, objectValue };
  void sendEvent({ name, attributes, metrics: {} });
}

/** Events of what people see and press on the hub. Nobody waits for them, and they never fail. */
export const fitnessPageAnalyticsEventLogger = {
  logFitnessHeroMetricCardsEvent: (metricId: HeroMetricId, name: EventName) =>
    send(name, 'HEROMETRICCARD', 'BUTTON', metricId),
  logFitnessPageActivityGraphImpressionEvent: () =>
    send('IMPRESSION', 'ACTIVITYGRAPH', 'CHART', 'ACTIVITYGRAPH'),
  logFitnessPageWeeklyContentSectionImpressionEvent: () =>
    send('IMPRESSION', 'WEEKLYCONTENT', 'SECTION', 'THIS WEEK'),
};
