/*
 * Checks how a program's measured values become the figures of its report, and how single values
 * are converted for display. Each test passes raw results through `parse`, which fixes the start,
 * the four days' states and the wanted metrics. Values are given in minutes and sent in
 * milliseconds, so the tests cover the conversion as well.
 */
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import type { ExperimentMetricResult, MetricDayValue, ProgramMetric } from '#programs/base';

import { parseResultsData } from './parseResultsData';
import { createWrapper } from './rules.fixtures';
import { convertToValidLocalUnit } from './units';

/**
 * In Berlin the clocks go forward on the following day, so day 1 has only 23 hours. Day numbers
 * must still come out whole.
 */
const START = '2025-03-29';
const MINUTE_MS = 60_000;

/** Values in minutes by the number of the day. The clocks may change during these days. */
const values = (minutes: Record<number, number>): MetricDayValue[] =>
  Object.entries(minutes).map(([day, value]) => ({
    startTime:
      DateTime.fromISO(START, { zone: 'Europe/Berlin' })
        .plus({ days: Number(day) })
        .toISO() ?? '',
    value: value * MINUTE_MS,
  }));
const metric = (key: string): ProgramMetric => ({
  key,
  title: key,
  description: '',
  statistic: 'Sum',
});
const result = (more: Partial<ExperimentMetricResult>): ExperimentMetricResult => ({
  metric: 'ModerateSummary',
  unit: 'DurationMilliseconds',
  baselineValues: [],
  trialValues: [],
  ...more,
});

const { userExperimentInstance, adherence } = createWrapper({
  start: START,
  states: ['ADHERED', 'NOT_ADHERED', 'ADHERED', 'NO_DATA'],
});
/**
 * The first metric is the primary one, the other two are secondary. A test leaves out the results
 * that it wants to be missing.
 */
const parse = (...metrics: ExperimentMetricResult[]) =>
  parseResultsData(
    userExperimentInstance.startTime,
    4,
    metric('ModerateSummary'),
    [metric('Steps'), metric('BodyFat')],
    { metrics },
    adherence,
  );

test('aggregates are means of the days that have a value, in the unit that is shown', () => {
  const { primaryMetric, adherence: states } = parse(
    result({
      baselineValues: values({ [-3]: 10, [-1]: 20 }),
      trialValues: values({ 0: 40, 1: 10, 2: 60, 3: 30 }),
    }),
  );
  // The trial's mean is (40 + 10 + 60 + 30) / 4 = 35, against 15 before. By state, days 0 and 2
  // give 50 and day 1 gives 10, hence 40 between them. Day 3 has no answer, so its 30 counts in
  // the overall mean but in neither group.
  expect(primaryMetric).toEqual({
    key: 'ModerateSummary',
    unit: 'min',
    baselineAggregateValue: 15,
    trialAggregateValue: 35,
    delta: 20,
    baselineValues: [
      { day: -3, value: 10 },
      { day: -1, value: 20 },
    ],
    trialValues: [
      { day: 0, value: 40 },
      { day: 1, value: 10 },
      { day: 2, value: 60 },
      { day: 3, value: 30 },
    ],
    trialAdheredDaysAggregateValue: 50,
    trialNotAdheredDaysAggregateValue: 10,
    deltaByAdherenceStatus: 40,
    minAdheredValue: 40,
    maxAdheredValue: 60,
    fullAdherence: false,
  });
  expect(states).toEqual(['ADHERED', 'NOT_ADHERED', 'ADHERED', 'NO_DATA']);
});

test('the change fits the figures that stand beside it', () => {
  const measured = values({ 0: 0 });
  const scores = (value: number) => measured.map((day) => ({ ...day, value }));
  // Both averages are rounded before they are subtracted: 87 - 90 = -3. The raw difference of -3.8
  // would round to -4 and contradict the figures shown.
  const { primaryMetric } = parse(
    result({ unit: 'Count', baselineValues: scores(90.4), trialValues: scores(86.6) }),
  );
  // The average was 90 before, and 87 during the program.
  expect(primaryMetric?.delta).toBe(-3);
});

test('what was not measured is missing, not 0', () => {
  // The only value falls on day 1, which wasn't adhered to, so there is no adhered minimum either.
  // "BodyFat" has no result at all and is left out of the secondary metrics.
  const { primaryMetric, secondaryMetrics } = parse(
    result({ trialValues: values({ 1: 10 }) }),
    result({ metric: 'Steps', unit: 'Count' }),
  );
  expect(primaryMetric).toMatchObject({ trialAggregateValue: 10, minAdheredValue: undefined });
  expect(primaryMetric).toMatchObject({ baselineAggregateValue: undefined, delta: undefined });
  expect(secondaryMetrics).toMatchObject([
    // The figures are steps, not points.
    { key: 'Steps', unit: '', trialAggregateValue: undefined },
  ]);
  expect(parse().primaryMetric).toBeUndefined();
});

// Results are rounded to three decimals. Minutes and counts are the same in both systems, and an
// unknown unit keeps its value but gets an empty label.
test.each([
  [1000, 'DistanceMeters', 'imperial', 0.621, 'mi'],
  [1000, 'DistanceMeters', 'metric', 1, 'km'],
  [10 * MINUTE_MS, 'DurationMilliseconds', 'imperial', 10, 'min'],
  [72.5, 'MassKilograms', 'metric', 72.5, 'kg'],
  [1000, 'MassGrams', 'imperial', 2.205, 'lb'],
  [10, 'MeterSecond', 'imperial', 22.369, 'm/h'],
  [5, 'Count', 'imperial', 5, 'pts'],
  [1.23456, 'Unknown', 'imperial', 1.235, ''],
] as const)('%d in %s is shown in %s units as %d %s', (value, name, system, shown, unit) => {
  expect(convertToValidLocalUnit(value, name, system)).toEqual({ value: shown, unit });
});
