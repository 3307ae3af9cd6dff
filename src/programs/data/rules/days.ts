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
  /** As ISO text. */
  startTime: string;
  /** As ISO text. It no longer belongs to the stretch. */
  endTime: string;
}

const holds = ({ startTime, endTime }: Stretch, time: number) =>
  DateTime.fromISO(startTime).toMillis() <= time && time < DateTime.fromISO(endTime).toMillis();

/** The program's day at a time in epoch milliseconds. */
export const findAdherenceDay = (
  { adherence }: UserExperimentWrapper,
  time: number,
): AdherenceDay | undefined =>
  adherence?.segments.find((segment) => holds(segment, time))?.days.find((day) => holds(day, time));

/** Today's, while the program runs. */
export const getCurrentAdherenceDay = (wrapper: UserExperimentWrapper): AdherenceDay | undefined =>
  findAdherenceDay(wrapper, Date.now());

export const getAllAdherenceDays = ({ segments }: AdherenceRecord): AdherenceDay[] =>
  segments.flatMap(({ days }) => days);

/** "NO_DATA" also when there is no such day. */
export const currentDayAdherenceState = (wrapper: UserExperimentWrapper): OutcomeStateName =>
  getCurrentAdherenceDay(wrapper)?.outcome.outcomeState ?? 'NO_DATA';

/** Undefined while nothing is known. */
export const convertAdherenceStateToBoolean = (state: OutcomeStateName): boolean | undefined =>
  state === 'NO_DATA' ? undefined : state === 'ADHERED';

export const isMultiSegmentAdherence = ({ segments }: AdherenceRecord): boolean =>
  segments.length > 1;

export const convertDurationToDays = ({ value, unit }: ContentDuration): number =>
  unit === 'WEEK' ? value * DAYS_IN_WEEK : value;

export interface ExperimentProgress {
  todayDate: DateTime;
  /** In the program's time zone. */
  experimentStart: DateTime;
  daysSinceExperimentStart: number;
  experimentLengthDays: number;
  /** From 0. After the program's end it stays the last one. */
  currentWeekOfExperiment: number;
}

export function getExperimentProgress(
  { userExperimentInstance }: UserExperimentWrapper,
  todayDate: DateTime,
): ExperimentProgress {
  const { startTime, expectedEndTime, userTimeZone } = userExperimentInstance;
  const experimentStart = DateTime.fromMillis(startTime, { zone: userTimeZone });
  // A day on which the clocks change is one day, too.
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
