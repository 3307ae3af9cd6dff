import type { DateTime } from 'luxon';

import { createLogger, describeError } from '#platform/utilities';

export interface TodaySleepSummaryRefreshed {
  type: 'todaySleepSummaryRefreshed';
  lastModifiedTime: DateTime | null;
  /** Whether the night is newer than any that this phone has seen. */
  isLastModifiedTimeModified: boolean;
}

type EventName = TodaySleepSummaryRefreshed['type'];
type Subscriber = (name: EventName, payload: TodaySleepSummaryRefreshed) => void;

const log = createLogger('sleepEventsManager');
const subscriptions: Record<EventName, Set<{ subscriber: Subscriber }>> = {
  todaySleepSummaryRefreshed: new Set(),
};

/** Tells other domains that today's sleep has been loaded. */
export const sleepEventsManager = {
  subscribe(name: EventName, subscriber: Subscriber): () => void {
    const subscription = { subscriber };
    subscriptions[name].add(subscription);
    return () => void subscriptions[name].delete(subscription);
  },

  /**
   * Calls all subscribers before it returns. If one throws, that is logged, and the others are
   * still called.
   */
  dispatch(name: EventName, payload: TodaySleepSummaryRefreshed): void {
    for (const subscription of Array.from(subscriptions[name])) {
      try {
        if (subscriptions[name].has(subscription)) subscription.subscriber(name, payload);
      } catch (error) {
        log.error(`A subscriber of ${name} failed: ${describeError(error)}`);
      }
    }
  },
};
