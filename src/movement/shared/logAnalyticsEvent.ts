import { createEventLogger, type AnalyticsMetrics } from '#platform/analytics';

import { braskInjectedMethods } from './braskInjectedMethods';

const sendEvent = createEventLogger();

/** For those who don't know the assessment: its own code has a logger that tells more. */
export function logAnalyticsEvent(name: string, metrics: AnalyticsMetrics = {}): void {
  const { localSessionId } = braskInjectedMethods;
  void sendEvent({ name, attributes: { localSessionId, event_name: name }, metrics });
}
