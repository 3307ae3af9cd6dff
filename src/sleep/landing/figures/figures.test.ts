/*
 * Pins down how sleep figures are rated, written, spoken and picked out of day, week and month
 * summaries. The tables check the wording with plain numbers. The later tests build summaries
 * around one Friday and swap single graph series to steer an extractor into different branches.
 * Status matters as much as value: an omitted or unavailable figure keeps its status, while an
 * available one without a number becomes a placeholder.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import type { FeatureStatusValue } from '#biometrics/data';
import { createTimeWindow } from '#platform/relative-time';

import {
  createBiometricLockupAccessibilityLabel,
  createDayValueExtractor,
  createLockupPropsVerbose,
  createSleepSummaryLockupProps,
  extractDetailsPageValueFeature,
  selectScoreUnit,
  sleepTemperatureDetailsExtractor,
  sleepTimeWindowDateDisplayOverride,
} from '.';
import type { SleepBiometric, SleepDataPoint } from '../../data/summary';
import { dayWith, monthWith, weekWith } from '../../data/summary/summary.fixtures';

/**
 * Durations are in milliseconds: 7.5 * HOUR is 27,000,000 and is written "7 h 30 min".
 */
const HOUR = 3_600_000;
const FRIDAY = '2025-06-13';
const friday = DateTime.fromISO(FRIDAY);

const omitted = { featureStatus: 'Omit' } as const;
const unavailable = { featureStatus: 'Unavailable' } as const;

/**
 * Joins the pairs as they stand on the page. `trim` drops the space that a pair without a unit,
 * such as a bare count, would leave.
 */
const write = ({ valueUnitPairs }: ReturnType<typeof createSleepSummaryLockupProps>) =>
  valueUnitPairs.map(({ value, unit = '' }) => `${value} ${unit}`.trim()).join(' ');

// The rows sit on both sides of each boundary: 49 and 50, 69 and 70, 84 and 85. Zero is a real
// score with a rating, unlike `undefined`.
test.each([
  [undefined, 'Score'],
  [0, 'Poor'],
  [49, 'Poor'],
  [50, 'Fair'],
  [69, 'Fair'],
  [70, 'Good'],
  [84, 'Good'],
  [85, 'Great'],
])('a score of %s is called "%s"', (score, word) => {
  expect(selectScoreUnit(score)).toBe(word);
});

// Skin temperature is a difference, so 1 °C becomes 1 × 1.8 = +1.8 °F. A room's reading also gets
// the offset: 21 × 1.8 + 32 = 69.8. The spoken "0 " ends in a space because the label joins value
// and unit even if the unit is empty.
test.each([
  ['SleepScore', 84, '84 pts', '84 pts'],
  ['SleepDuration', 7.5 * HOUR, '7 h 30 min', '7 hours and 30 minutes'],
  ['SleepOnsetLatency', 0, '0 min', '0 minutes'],
  ['SleepEfficiency', 91, '91 %', '91 %'],
  ['SleepAwakenings', 0, '0', '0 '],
  ['SkinTemperature', 1, '+1.8 °F', '+1.8 °F'],
  ['AmbientLightLevel', 3, '3 lux', '3 lux'],
  ['RoomTemperature', 21, '69.8 °F', '69.8 °F'],
  ['RoomTemperature', null, '--', 'No data'],
] as const)('%s of %s is written "%s" and read "%s"', (key, value, written, spoken) => {
  const lockup = createSleepSummaryLockupProps(value, key);

  expect(write(lockup)).toBe(written);
  // The first pair is enough: a duration is spoken from the raw value, so its minutes aren't lost.
  expect(createBiometricLockupAccessibilityLabel(value, key, lockup.valueUnitPairs[0])).toBe(
    spoken,
  );
});

test("the landing page's rows leave out the room, and sleep without a stage", () => {
  expect(write(createLockupPropsVerbose(HOUR, 'REMSleepDuration'))).toBe('1 h 0 min');
  // A number is passed here as well, so the placeholder comes from the key and not from missing
  // data.
  expect(write(createLockupPropsVerbose(HOUR, 'UnknownSleepDuration'))).toBe('--');
  expect(write(createLockupPropsVerbose(21, 'RoomTemperature'))).toBe('--');
});

test.each([
  ['2025-06-13T15:00', 'D', '2025-06-13', 'LAST NIGHT'],
  ['2025-06-13T15:00', 'D', '2025-06-12', 'JUN 12, 2025'],
  ['2025-06-13T15:00', 'D', '2025-06-11', undefined],
  ['2025-06-13T15:00', 'W', '2025-06-13', undefined],
  // This day has 25 hours: a day earlier isn't 24 hours earlier.
  ['2025-10-26T23:30', 'D', '2025-10-25', 'OCT 25, 2025'],
] as const)('at %s the "%s" of %s is called %s', (now, granularity, date, name) => {
  // The function reads the current time itself, so the clock has to be set first. In the last row,
  // 24 hours before 23:30 would be 00:30 on the same long day, and the 25th would not count as
  // yesterday.
  vi.setSystemTime(DateTime.fromISO(now).toMillis());
  const timeWindow = createTimeWindow(granularity, DateTime.fromISO(date));

  expect(sleepTimeWindowDateDisplayOverride(timeWindow)).toBe(name);
});

const points = (value: SleepDataPoint[]): FeatureStatusValue<SleepDataPoint[]> => ({
  featureStatus: 'Available',
  value,
});
/**
 * Copies the other series, so that the override is a full `graphData` with one series changed.
 */
const graphDataWith = (key: string, value: FeatureStatusValue<SleepDataPoint[]>) => ({
  graphData: { ...weekWith(FRIDAY).data.graphData, [key]: value },
});

test('a day asks its week whether a missing figure is switched off or only has no data', () => {
  const day = dayWith(FRIDAY, { SleepAwakenings: 3 });
  const extract = createDayValueExtractor(unavailable);
  // The tuple type makes this exactly one argument, a week or null, which is spread into the
  // week's place.
  const read = (...weeks: [ReturnType<typeof weekWith> | null]) =>
    extract('roomHumidity', 'D', day, ...weeks, friday);

  expect(extract('awakenings', 'D', day, null, friday)).toMatchObject({
    value: { size: 'huge', valueUnitPairs: [{ value: '3' }] },
  });
  // `toBe` asks for the very object that the extractor was created with as its fallback.
  expect(extract('awakenings', 'D', null, null, friday)).toBe(unavailable);
  // The day has no humidity. Without a week the fallback comes back, a week without humidity means
  // the figure is omitted, and a week with some (40) means that only this day lacks it.
  expect(read(null)).toBe(unavailable);
  expect(read(weekWith(FRIDAY))).toEqual(omitted);
  expect(read(weekWith(FRIDAY, { RoomHumidity: 40 }))).toMatchObject({
    value: { valueUnitPairs: [{ value: '--' }] },
  });
});

test("a day's skin temperature is the last that its week has for it", () => {
  const read = (
    temperatures: FeatureStatusValue<SleepDataPoint[]>,
    temperatureNeedsBaseline = false,
  ) =>
    sleepTemperatureDetailsExtractor(
      'skinTemperature',
      'D',
      dayWith(FRIDAY, {}, { temperatureNeedsBaseline }),
      weekWith(FRIDAY, {}, graphDataWith('SkinTemperatureDataPoints', temperatures)),
      friday,
    );
  // Two points share Friday, and the later one, 0.5, beats 2. The next day's 3 is ignored although
  // it comes last. 0.5 × 1.8 gives the +0.9 expected below.
  const known = points([
    { startTime: FRIDAY, value: 2 },
    { startTime: FRIDAY, value: 0.5 },
    { startTime: '2025-06-14', value: 3 },
  ]);

  expect(read(known)).toMatchObject({
    value: {
      size: 'huge',
      values: [0.5],
      valueUnitPairs: [{ value: '+0.9', unit: '°F above usual' }],
    },
  });
  // An empty series is available but has no figure, whereas an omitted series hands on its status.
  expect(read(points([]))).toMatchObject({ value: { valueUnitPairs: [{ value: '--' }] } });
  expect(read(omitted)).toEqual(omitted);
  // The missing baseline outranks the points: the same series gave a figure above.
  expect(read(known, true)).toMatchObject({
    value: { size: 'medium', tagText: 'Collecting data' },
  });
});

test("a month's skin temperature is its highest, and a year has none", () => {
  const highestSleepTemperature: SleepBiometric = {
    featureStatus: 'Available',
    value: { value: { value: 1, unit: 'Temperature_Celsius' } },
  };
  const month = monthWith(FRIDAY, {}, { highestSleepTemperature });
  const read = (granularity: 'M' | 'Y') =>
    sleepTemperatureDetailsExtractor('skinTemperature', granularity, month, null, friday);

  // The month has its own highest figure and needs no week. `values` stays in Celsius.
  expect(read('M')).toMatchObject({ value: { values: [1] } });
  // An unsupported period throws instead of returning a status, so the call is wrapped in a
  // function.
  expect(() => read('Y')).toThrow('Year SleepTemperature not supported');
});

test('a stage has its share of the night in brackets', () => {
  const night = dayWith(FRIDAY, { REMSleepDuration: 1.5 * HOUR, REMSleepPercentage: 21 });

  expect(extractDetailsPageValueFeature(night, null, 'REM', friday)).toMatchObject({
    value: {
      value: 1.5 * HOUR,
      valueAccessibilityLabel: '1 hour and 30 minutes',
      parenthesLockupProps: { valueUnitPairs: [{ value: '21', unit: '%' }] },
      parenthesAccessibilityLabel: '21 %',
    },
  });
  // Awakenings are not a stage, so the property has to be absent.
  expect(extractDetailsPageValueFeature(night, null, 'awakenings', friday)).not.toHaveProperty(
    'value.parenthesLockupProps',
  );
});

test("a day's efficiency comes from its week, in whole per cent, and no other figure does", () => {
  const day = dayWith(FRIDAY, { SleepEfficiency: 80, SleepAwakenings: 3 });
  const read = (
    name: 'awakenings' | 'sleepEfficiency',
    efficiencies: FeatureStatusValue<SleepDataPoint[]>,
  ) =>
    extractDetailsPageValueFeature(
      day,
      weekWith(FRIDAY, {}, graphDataWith('SleepEfficiencyDataPoints', efficiencies)),
      name,
      friday,
    );
  // 86.7 is cut to 86, not rounded to 87, and the day's own 80 is passed over. The 80 doesn't
  // stand in for an empty week either.
  const known = points([{ startTime: FRIDAY, value: 86.7 }]);

  expect(read('sleepEfficiency', known)).toMatchObject({ value: { value: 86 } });
  expect(read('sleepEfficiency', points([]))).toMatchObject({ value: { value: null } });
  expect(read('sleepEfficiency', unavailable)).toEqual(unavailable);
  // The day does have 3 awakenings, but passing a week hides them.
  expect(read('awakenings', known)).toMatchObject({ value: { value: null } });
});

test('a night without stages has its lengths alone, and no night has nothing', () => {
  const figures = { InBedDuration: 8 * HOUR, SleepDuration: 7 * HOUR, SleepAwakenings: 3 };
  const night = dayWith(FRIDAY, figures, { isSimplifiedSleep: true });
  const read = (name: 'awakenings' | 'timeAsleep' | 'timeInBed', summary = night) =>
    extractDetailsPageValueFeature(summary, null, name, friday);

  expect(read('timeAsleep')).toMatchObject({ value: { value: 7 * HOUR } });
  expect(read('timeInBed')).toMatchObject({ value: { value: 8 * HOUR } });
  const nothing = { value: { value: null, valueAccessibilityLabel: 'No data' } };
  // The night holds 3 awakenings, yet without stages they count as no data.
  expect(read('awakenings')).toMatchObject(nothing);
  expect(extractDetailsPageValueFeature(null, null, 'timeAsleep', friday)).toMatchObject(nothing);
});
