import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

import { BivoData, resetBivoData } from './BivoData';
import type { BivoDataState, BivoListener } from './BivoDataState';

export const available = <Value>(value: Value) => ({ featureStatus: 'Available', value }) as const;

export const withScore = (value: number) => ({
  biometrics: { ActivityScore: available({ value }) },
});

/**
 * A source whose states the test sets. Like a real source, it tells new listeners its present
 * state.
 */
export function createSource() {
  const states = new Map<string, BivoDataState<unknown>>();
  const listeners = new Map<BivoListener<unknown>, string>();

  function addListener<Data>(key: RelativeTime | string, typed: BivoListener<Data>) {
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- A test gives only the figures it reads.
    const listener = typed as BivoListener<unknown>;
    const printed = typeof key === 'string' ? key : printRelativeTime(key);
    listeners.set(listener, printed);
    listener(states.get(printed) ?? { type: 'Loading', data: null });
    return () => void listeners.delete(listener);
  }

  function tell(printed: string, state: BivoDataState<unknown>) {
    states.set(printed, state);
    for (const [listener, key] of listeners) if (key === printed) listener(state);
  }

  return {
    addListener,
    tell,
    answer: (printed: string, data: unknown) => tell(printed, { type: 'Success', data }),
    /** The key of each listener, in the order in which they came. */
    watched: () => [...listeners.values()],
    registerForActivity: () =>
      BivoData.activityData.initialize({
        summaryInitialization: { addListener },
        workoutInitialization: { addListener },
      }),
  };
}

/** Empties the hub, and gives it one source for summaries and workouts. */
export function startWithActivitySource() {
  resetBivoData();
  const source = createSource();
  source.registerForActivity();
  return source;
}
