import { createMetrics } from '#platform/metrics';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

import type { BivoDataState, BivoSource } from './BivoDataState';
import type { BivoPayload } from './BivoPayloads';
import { createSourceSlot } from './createSourceSlot';
import { useBivoState, type Select } from './useBivoState';

export interface ActivitySource {
  summaryInitialization: BivoSource<RelativeTime, BivoPayload<'activitySummary'>>;
  /** Workouts by their session id. */
  workoutInitialization: BivoSource<string, BivoPayload<'activityWorkout'>>;
}

export type SleepSource = BivoSource<RelativeTime, BivoPayload<'sleepSummary'>>;

const metrics = createMetrics({
  serviceName: 'BivoDataAddListener',
  metrics: {
    activitySummaryListenerAdded: ['Count'],
    activityWorkoutListenerAdded: ['Count'],
    sleepSummaryListenerAdded: ['Count'],
  },
});

const activity = createSourceSlot<ActivitySource>();
const sleep = createSourceSlot<SleepSource>();

const whole = <Data>(data: Data) => data;

function createReader<Key, Data>(
  counter: Parameters<typeof metrics.recordCounter>[0],
  printKey: (key: Key) => string,
  attach: BivoSource<Key, Data>['addListener'],
) {
  const addListener: typeof attach = (key, listener) => {
    metrics.recordCounter(counter, 'Count');
    return attach(key, listener);
  };

  /**
   * A hook: the key's state, which is "Loading" while there is no key. A screen that selects its
   * figures is drawn again only when those or the state's type change.
   */
  function useData(key: Key | null | undefined): BivoDataState<Data>;
  function useData<Figures>(
    key: Key | null | undefined,
    select: Select<Data, Figures>,
  ): BivoDataState<Figures>;
  function useData(key: Key | null | undefined, select: Select<Data, unknown> = whole) {
    return useBivoState<Data, unknown>(
      key ? printKey(key) : null,
      (listener) => (key ? addListener(key, listener) : () => {}),
      select,
    );
  }

  return { addListener, use: useData };
}

/**
 * Lets any screen follow a day, a week or a workout without knowing which domain has it. Activity
 * and sleep register their sources at start; a listener that comes earlier is attached then.
 */
export const BivoData = {
  activityData: {
    initialize: activity.initialize,
    summaryData: createReader<RelativeTime, BivoPayload<'activitySummary'>>(
      'activitySummaryListenerAdded',
      printRelativeTime,
      (period, listener) =>
        activity.attach((source) => source.summaryInitialization.addListener(period, listener)),
    ),
    workoutData: createReader<string, BivoPayload<'activityWorkout'>>(
      'activityWorkoutListenerAdded',
      String,
      (sessionId, listener) =>
        activity.attach((source) => source.workoutInitialization.addListener(sessionId, listener)),
    ),
  },
  sleepData: {
    initialize: sleep.initialize,
    ...createReader<RelativeTime, BivoPayload<'sleepSummary'>>(
      'sleepSummaryListenerAdded',
      printRelativeTime,
      (period, listener) => sleep.attach((source) => source.addListener(period, listener)),
    ),
  },
};

/** Forgets both sources and drops listeners that still wait for one. Attached listeners stay. */
export function resetBivoData(): void {
  activity.reset();
  sleep.reset();
}
