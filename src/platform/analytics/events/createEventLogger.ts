import { NativeAnalytics } from '#native';
import { describeError, Log } from '#platform/utilities';

import type { AnalyticsEvent, EventLogger } from './AnalyticsEvent';
import { withDefaultAttributes } from './defaultAttributes';

async function send({ name, attributes = {}, metrics = {} }: AnalyticsEvent): Promise<void> {
  try {
    NativeAnalytics.logEvent(name, await withDefaultAttributes(attributes), metrics);
  } catch (error) {
    Log.error('Analytics', `The event "${name}" was not logged: ${describeError(error)}`);
  }
}

export const logEvent: EventLogger = (event, attributes, metrics) =>
  send(typeof event === 'string' ? { name: event, attributes, metrics } : event);

/**
 * Creates a logger of analytics events, which adds the default attributes to each.
 *
 *     const sleepLogEvent = createEventLogger();
 *     void sleepLogEvent('sleep_night_opened', { source: 'card' }, { score: 82 });
 *     void sleepLogEvent({ name: 'sleep_help_opened' });
 */
export function createEventLogger(): EventLogger {
  return logEvent;
}

export function initializeAnalytics(): void {
  NativeAnalytics.initialize();
}
