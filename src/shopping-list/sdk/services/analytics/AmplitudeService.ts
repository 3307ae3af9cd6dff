/*
 * Turns an event into JSON text and posts it to the outside service, passing the options on
 * unchanged.
 */
import { amplitudeRESTService, type AnalyticsOptions } from './AmplitudeRESTService';
import type { AnalyticsEvent } from './analyticsEvent';

export const AmplitudeService = {
  logEvent: (event: AnalyticsEvent, options?: AnalyticsOptions) =>
    amplitudeRESTService.post(
      { operationName: 'POST', body: { event: JSON.stringify(event) } },
      options,
    ),
};
