import { DateTime } from 'luxon';

import type {
  AdherenceDay,
  AdherenceRecord,
  ContentDuration,
  OutcomeStateName,
  UserExperimentWrapper,
} from '#programs/base';

/** The most programs that somebody may follow at once. */
export const ACTIVE_EXPERIMENT_LIMIT = 5;

const DAYS_IN_WEEK = 7;

interface Stretch {
  /** The start as ISO text. */
  startTime: string;
  /** The end as ISO text. It isn't included. */
  endTime: string;
}

const holds = ({ startTime, endTime }: Stretch, time: number) =>
  DateTime.fromISO(startTime).toMillis() <= time && time < DateTime.fromISO(endTime).toMillis();

/** Finds the program's day at a time, which is in epoch milliseconds. */
export const findAdherenceDay = (
  { adherence }: UserExperimentWrapper,
  time: number,
): AdherenceDay | undefined =>
  adherence?.segments.find((segment) => holds(segment, time))?.days.find((day) => holds(day, time));

/** Finds today, if the program runs. */
export const getCurrentAdherenceDay = (wrapper: UserExperimentWrapper): AdherenceDay | undefined =>
  findAdherenceDay(wrapper, Date.now());

export const getAllAdherenceDays = ({ segments }: AdherenceRecord): AdherenceDay[] =>
  segments.flatMap(({ days }) => days);

/** Gives today's state. It's also "NO_DATA" if there is no such day. */
export const currentDayAdherenceState = (wrapper: UserExperimentWrapper): OutcomeStateName =>
  getCurrentAdherenceDay(wrapper)?.outcome.outcomeState ?? 'NO_DATA';

/** Turns a day's state into a boolean. Undefined while nothing is known. */
export const convertAdherenceStateToBoolean = (state: OutcomeStateName): boolean | undefined =>
  state === 'NO_DATA' ? undefined : state === 'ADHERED';

export const isMultiSegmentAdherence = ({ segments }: AdherenceRecord): boolean =>
  segments.length > 1;

export const convertDurationToDays = ({ value, unit }: ContentDuration): number =>
  unit === 'WEEK' ? value * DAYS_IN_WEEK : value;

export interface ExperimentProgress {
  todayDate: DateTime;
  /** The start, in the program's time zone. */
  experimentStart: DateTime;
  daysSinceExperimentStart: number;
  experimentLengthDays: number;
  /** The index of the present week, from 0. After the program's end, it's the last one. */
  currentWeekOfExperiment: number;
}

export function getExperimentProgress(
  { userExperimentInstance }: UserExperimentWrapper,
  todayDate: DateTime,
): ExperimentProgress {
  const { startTime, expectedEndTime, userTimeZone } = userExperimentInstance;
  const experimentStart = DateTime.fromMillis(startTime, { zone: userTimeZone });
  // Counts calendar days, as a day on which the clocks change is still one day.
  const daysUntil = (time: DateTime) =>
    Math.floor(time.setZone(userTimeZone).diff(experimentStart, 'days').days);

  const daysSinceExperimentStart = daysUntil(todayDate);
  const experimentLengthDays = daysUntil(DateTime.fromMillis(expectedEndTime));
  const lastWeek = Math.ceil(experimentLengthDays / DAYS_IN_WEEK) - 1;
  const week = Math.min(Math.floor(daysSinceExperimentStart / DAYS_IN_WEEK), lastWeek);
  return {
    todayDate,
    experimentStart,
    daysSinceExperimentStart,
    experimentLengthDays,
    currentWeekOfExperiment: Math.max(0, week),
  };
}
