import { DateTime } from 'luxon';

import type { UserExperimentMetric } from '#platform/catalog';
import { ONE_DAY_MS, range } from '#platform/utilities';
import type {
  AdherenceRecord,
  ExperimentMetricResult,
  ExperimentResults,
  MetricDayValue,
  OutcomeStateName,
  ProgramMetric,
} from '#programs/base';

import { getAllAdherenceDays } from './days';
import { convertToValidLocalUnit, roundAsShown, UNIT_SYSTEM } from './units';

/** One metric of a finished program, in its display unit. */
export interface MetricData {
  key: string;
  unit: string;
  baselineAggregateValue?: number;
  trialAggregateValue?: number;
  /** The value during the program, minus the one before. */
  delta?: number;
  baselineValues: readonly DayValue[];
  trialValues: readonly DayValue[];
  trialAdheredDaysAggregateValue?: number;
  trialNotAdheredDaysAggregateValue?: number;
  /** The value on done days, minus the one on other days. */
  deltaByAdherenceStatus?: number;
  minAdheredValue?: number;
  maxAdheredValue?: number;
  fullAdherence: boolean;
}

/** A value with its day in the program, from 0. Days before it count down from -1. */
export interface DayValue {
  day: number;
  value: number;
}

export interface ParsedResults {
  primaryMetric?: MetricData;
  secondaryMetrics: MetricData[];
  /** The state of each day of the program. */
  adherence: OutcomeStateName[];
}

/** Metrics that are counts. The services use the same unit for them as for scores. */
const COUNTED: ReadonlySet<string> = new Set<UserExperimentMetric>([
  'Steps',
  'SleepAwakenings',
  'DaysAdhered',
]);

/** The average of the days that have a value. */
const meanOf = (days: readonly DayValue[]) =>
  days.length > 0 ? days.reduce((sum, { value }) => sum + value, 0) / days.length : undefined;

/** Calculates the change from the rounded figures, so that all three match. */
const changeOf = (unit: string, value?: number, other?: number) =>
  value === undefined || other === undefined
    ? undefined
    : roundAsShown(value, unit) - roundAsShown(other, unit);

function parseMetric(
  { metric, unit, baselineValues, trialValues }: ExperimentMetricResult,
  programStart: number,
  states: readonly OutcomeStateName[],
): MetricData {
  // Numbers the values by day. This rounds, as days on which the clocks change are shorter or
  // longer.
  const byDay = (values: readonly MetricDayValue[]): DayValue[] =>
    values.map(({ startTime, value }) => ({
      day: Math.round((DateTime.fromISO(startTime).toMillis() - programStart) / ONE_DAY_MS),
      value,
    }));
  const convert = (value?: number) => convertToValidLocalUnit(value, unit, UNIT_SYSTEM).value;
  const convertAll = (days: readonly DayValue[]) =>
    days.map(({ day, value }) => ({ day, value: convert(value) ?? value }));

  const before = byDay(baselineValues);
  const during = byDay(trialValues);
  const adhered = during.filter(({ day }) => states[day] === 'ADHERED');
  const notAdhered = during.filter(({ day }) => states[day] === 'NOT_ADHERED');
  const adheredValues = adhered.map(({ value }) => value);
  const extremeOf = (choose: typeof Math.min) =>
    adheredValues.length > 0 ? convert(choose(...adheredValues)) : undefined;

  const shownUnit = convertToValidLocalUnit(undefined, unit, UNIT_SYSTEM).unit;
  const baseline = convert(meanOf(before));
  const trial = convert(meanOf(during));
  const done = convert(meanOf(adhered));
  const notDone = convert(meanOf(notAdhered));

  return {
    key: metric,
    unit: COUNTED.has(metric) ? '' : shownUnit,
    baselineAggregateValue: baseline,
    trialAggregateValue: trial,
    delta: changeOf(shownUnit, trial, baseline),
    baselineValues: convertAll(before),
    trialValues: convertAll(during),
    trialAdheredDaysAggregateValue: done,
    trialNotAdheredDaysAggregateValue: notDone,
    deltaByAdherenceStatus: changeOf(shownUnit, done, notDone),
    minAdheredValue: extremeOf(Math.min),
    maxAdheredValue: extremeOf(Math.max),
    fullAdherence: states.length > 0 && states.every((state) => state === 'ADHERED'),
  };
}

/**
 * Gives what the results page shows of a finished program. Metrics without results are left out.
 */
export function parseResultsData(
  /** The program's start, in epoch milliseconds. */
  startTime: number,
  durationInDays: number,
  primaryMetric: ProgramMetric | undefined,
  secondaryMetrics: readonly ProgramMetric[],
  results: ExperimentResults,
  adherence?: AdherenceRecord,
): ParsedResults {
  const days = adherence ? getAllAdherenceDays(adherence) : [];
  const states = range(0, durationInDays).map(
    (day) => days[day]?.outcome.outcomeState ?? 'NO_DATA',
  );
  const parse = ({ key }: ProgramMetric): MetricData[] =>
    results.metrics
      .filter(({ metric }) => metric === key)
      .map((result) => parseMetric(result, startTime, states));

  return {
    primaryMetric: primaryMetric && parse(primaryMetric)[0],
    secondaryMetrics: secondaryMetrics.flatMap(parse),
    adherence: states,
  };
}
