import { createEventLogger, type AnalyticsAttributes } from '#platform/analytics';

import { PfpLog } from '../log';

const sendEvent = createEventLogger();

const DOMAIN_NAME = 'PFP';

/**
 * Sends an event. The operation's name is for the log alone. Nobody waits for it, and it never
 * fails.
 */
export function send(operation: string, name: string, details: AnalyticsAttributes): void {
  const attributes = { eventType: name, ...details, domainName: DOMAIN_NAME };
  const event = { name, attributes, metrics: {} };
  PfpLog.debug(`${operation}. event = ${JSON.stringify(event)}`);
  void sendEvent(event);
}
