/*
 * Holds which period the sleep pages show, as a granularity and two bounds, in a slice of the
 * application's store. A change of granularity keeps the end of the range and works out its
 * beginning anew, while a change of range replaces the bounds as they come. The slice begins with
 * the granularity of a day and the bounds of 17:00 yesterday and 17:00 today by the phone's clock.
 * The declarations at the end make the slice and its actions known to the store's types.
 */
import { Record, type RecordOf } from 'immutable';
import { DateTime } from 'luxon';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { RivuzeTimeGranularity } from '#platform/relative-time';

import type { sleepDomainActionCreators } from './actions';

/** No figure stands here: they all live in the silo of `data/summary`. */
interface SleepDomainFields {
  timeGranularity: RivuzeTimeGranularity;
  /** The bounds of the shown period in UTC, such as "2024-03-10T17:00:00Z". */
  beforeDate: string;
  afterDate: string;
}

/**
 * An immutable record: fields are read as properties, and `merge` gives a new state instead of
 * changing this one.
 */
export type SleepDomainState = RecordOf<SleepDomainFields>;

/**
 * An hour of the phone's local clock. A night thus falls within one sleep day and isn't split at
 * midnight.
 */
const DAY_BEGINS_AT = 17;

/**
 * Luxon's names for the units, used as the key of the duration that is subtracted.
 */
const TIME_UNITS = { D: 'days', W: 'weeks', M: 'months', Y: 'years' } as const;

/** Prints a time in UTC. Null if the time isn't valid. */
const print = (time: DateTime) => time.toUTC().toISO({ suppressMilliseconds: true });

/**
 * Sets the hour on the local day and prints the result in UTC: at five hours behind UTC, 17:00 on
 * 2024-03-10 becomes "2024-03-10T22:00:00Z". Setting the hour, unlike adding 17 hours to midnight,
 * also gives 17:00 on a day when the clocks change.
 */
const beginningOfSleepDay = (time: DateTime) =>
  print(time.startOf('day').set({ hour: DAY_BEGINS_AT })) ?? '';

/**
 * The defaults are worked out once, when the module loads. They don't move on by themselves when a
 * new day begins; the bounds change through the two actions below.
 */
const createSleepDomainState = Record<SleepDomainFields>({
  timeGranularity: 'D',
  beforeDate: beginningOfSleepDay(DateTime.now()),
  afterDate: beginningOfSleepDay(DateTime.now().minus({ days: 1 })),
});

/**
 * Only a type is taken from the actions, so this module doesn't load them when it runs.
 */
type SleepActionCreators = typeof sleepDomainActionCreators;

const handlers: ActionHandlers<SleepDomainState, ActionOf<SleepActionCreators>> = {
  // The end of the range is the fixed point. From "2024-03-10T17:00:00Z", a month leads to
  // "2024-02-10T17:00:00Z" and a year to "2023-03-10T17:00:00Z".
  SLEEP_DOMAIN_SET_TIME_GRANULARITY(state, { payload: { timeGranularity } }) {
    // Reading it in UTC keeps the hour. In a local zone, one day back across a clock change would
    // be 23 or 25 hours, and the printed hour would differ from that of the end.
    const before = DateTime.fromISO(state.beforeDate, { zone: 'utc' });
    // Counts in calendar units, not in fixed numbers of days. Where the target month is shorter,
    // Luxon takes its last day: March 31 leads to the end of February.
    const after = print(before.minus({ [TIME_UNITS[timeGranularity]]: 1 }));
    // If the end can't be read as a time, there is no new beginning: the old one stays, while the
    // granularity changes all the same.
    return state.merge({ timeGranularity, afterDate: after ?? state.afterDate });
  },

  // The payload's fields need the names of the state's fields. The texts aren't checked here,
  // neither for their form nor for their order.
  SLEEP_DOMAIN_SET_DATE_RANGE: (state, { payload }) => state.merge(payload),
};

/**
 * `shouldHandleAction` goes into the manifest together with the reducer. Both are made from the
 * same handlers, so an action needs an entry there to have an effect.
 */
export const { reducer: sleepDomainReducer, shouldHandleAction } = createSliceReducer(
  createSleepDomainState(),
  handlers,
);

/**
 * Types alone, without any effect at run time. The name `sleepDomain` has to be the same as
 * `domainFieldName` in the manifest, because that is where the slice is really put.
 */
declare module '#core/store' {
  interface DomainSlices {
    sleepDomain: SleepDomainState;
  }
  interface DomainActionCreators extends SleepActionCreators {}
}
