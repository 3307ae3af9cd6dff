import { BivoData, resetBivoData, type BivoDataState } from '#biometrics/data';
import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

type Listener<Data> = (state: BivoDataState<Data>) => void;

/** The activity domain's data on a day or a workout. The test sets them, even while they show. */
export function startActivityData() {
  const states = new Map<string, BivoDataState<unknown>>();
  const listeners = new Map<Listener<unknown>, string>();

  function addListener<Data>(key: RelativeTime | string, typed: Listener<Data>) {
    // oxlint-disable-next-line typescript/no-unsafe-type-assertion -- A test gives only the figures it reads.
    const listener = typed as Listener<unknown>;
    const printed = typeof key === 'string' ? key : printRelativeTime(key);
    listeners.set(listener, printed);
    listener(states.get(printed) ?? { type: 'Success', data: null });
    return () => void listeners.delete(listener);
  }
  resetBivoData();
  BivoData.activityData.initialize({
    summaryInitialization: { addListener },
    workoutInitialization: { addListener },
  });

  function tell(key: string, state: BivoDataState<unknown>) {
    states.set(key, state);
    for (const [listener, watched] of listeners) if (watched === key) listener(state);
  }
  const available = (value: unknown) => ({ featureStatus: 'Available', value });

  return {
    tell,
    setRestingHeartRate: (day: string, value: number) =>
      tell(day, {
        type: 'Success',
        data: { biometrics: { RestingHeartRate: available({ value, unit: null }) } },
      }),
    setWorkout: (sessionId: string, [high, medium, low]: [number, number, number]) =>
      tell(sessionId, {
        type: 'Success',
        data: {
          intenseActivityScore: available(high),
          moderateActivityScore: available(medium),
          lightActivityScore: available(low),
        },
      }),
  };
}
