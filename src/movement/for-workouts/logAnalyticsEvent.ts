import { createEventLogger, type AnalyticsMetrics } from '#platform/analytics';
import { createLogger } from '#platform/utilities';

import { braskInjectedMethods } from './braskInjectedMethods';

const log = createLogger('BraskPlatformAnalytics');
const sendEvent = createEventLogger();

/** Logs an event for code outside the assessment, whose own logger adds more. */
export function logAnalyticsEvent(name: string, metrics: AnalyticsMetrics = {}): void {
  const { localSessionId } = braskInjectedMethods;
  const attributes = { localSessionId, event_name: name };
  log.debug(`emitting BI event: ${name} with attributes: ${JSON.stringify(attributes)}`);
  void sendEvent({ name, attributes, metrics });
}
