/*
 * Measures an analytics event from its start to its end and sends it to the list service and the
 * outside service. The functions of a recorder share the start time and the raw data gathered so
 * far; ending it builds the event, and publishing adds the session and the account. Sending runs
 * on unawaited, so its failure reaches the log and not the caller.
 */
import { v4 as uuid } from 'uuid';

import { AccountAuthentication } from '#platform/authentication';
import { createLogger, describeError, toError } from '#platform/utilities';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import { getSdkStore } from '../store/store';
import { AmplitudeService } from './analytics/AmplitudeService';
import { withoutTexts, type AnalyticsEvent } from './analytics/analyticsEvent';
import { getListService } from './getListService';
import type { PUBLISH_SINK_CONFIG } from './metricsConstants';

type Sink = keyof typeof PUBLISH_SINK_CONFIG;

const EVENT_VERSION = '1';

const log = createLogger('ShoppingListEvents');

export interface SdkEventRecorder {
  /**
   * Merges into the data given before; under the same key the later value wins. It has to be
   * called before the end, because later data goes into a new object that the sent event doesn't
   * hold.
   */
  addRawData: (data: Record<string, unknown>) => void;
  recordSuccess: () => void;
  recordFailure: (error: unknown) => void;
}

async function publish(event: Omit<AnalyticsEvent, 'directedUserId'>): Promise<void> {
  const { sessionId } = sdkModuleInjectionManager.getSDKConfig().sessionData;
  const directedUserId = await AccountAuthentication.getDirectedId();
  const whole = { ...event, sessionId, directedUserId };
  // Waits for both, so that a failure of one doesn't keep the event from the other. Only the
  // outside service gets the copy without texts.
  const outcomes = await Promise.allSettled([
    getListService().then((service) => service.publishAmplitude(whole)),
    AmplitudeService.logEvent(withoutTexts(whole)),
  ]);
  // Throws the first failure in the order above: if both fail, the list service's reason is the
  // one logged.
  for (const outcome of outcomes) if (outcome.status === 'rejected') throw outcome.reason;
}

/** An analytics event that began now. It goes out once it's known how it has ended. */
export const SDKMetricEventRecorder = {
  start(eventName: string, _sink: Sink): SdkEventRecorder {
    const startedAt = Date.now();
    let rawData: Record<string, unknown> = {};

    // Success passes no reason, and the JSON text for the outside service leaves an undefined
    // field out.
    function end(failureEventReason?: string) {
      const event = {
        eventName,
        eventVersion: EVENT_VERSION,
        eventStartTime: startedAt,
        delay: Date.now() - startedAt,
        isOnline: getSdkStore().getState().network.isOnline,
        listId: '',
        listName: '',
        listType: '',
        metricUUID: uuid(),
        failureEventReason,
        rawData,
      };
      // An event that can't be sent is lost: nobody waits for it.
      publish(event).catch((error: unknown) =>
        log.warn(`"${eventName}" was not sent: ${describeError(error)}`),
      );
    }

    return {
      addRawData: (data) => void (rawData = { ...rawData, ...data }),
      recordSuccess: () => end(),
      // The error's message may quote what somebody has written.
      recordFailure: (error) => end(toError(error).name),
    };
  },
};

/** Counts an event in the maker's own metrics. */
export const QMTRRecorder = {
  start: (eventName: string) => ({
    record: () => sdkModuleInjectionManager.getMetricLoggerModuleService().count(eventName),
  }),
};
