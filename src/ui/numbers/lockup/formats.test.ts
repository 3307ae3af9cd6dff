/*
 * Pins down the exact wording of the duration, measure and time formats without rendering
 * anything. Each result is flattened to one string, so a row shows rounding, units and
 * placeholders at a glance. The rows concentrate on edges such as missing values, zero, the last
 * millisecond before an hour and amounts that round to nothing.
 */
import { expect, test } from 'vitest';

import { ONE_HOUR_MS as H, ONE_MINUTE_MS as M, ONE_SECOND_MS as S } from '#platform/utilities';
import * as numbers from '#ui/numbers';

/**
 * Joins values and units with spaces, much as the lockup draws them, and skips an absent unit. It
 * ignores prefixUnit, so unit order isn't covered here.
 */
const read = ({ valueUnitPairs }: numbers.NumberLockupFormatProps) =>
  valueUnitPairs.flatMap(({ value, unit }) => (unit ? [value, unit] : [value])).join(' ');

// The texts in each row follow the order of the calls in the test body, so a new format needs a
// new entry in every row. The row for H - 1 shows that durations are cut off: it stays at 59
// minutes and doesn't become an hour.
test.each([
  [undefined, ['--', '--', '-- min', '--', '--', '--']],
  [Number.NaN, ['--', '--', '-- min', '--', '--', '--']],
  [0, ['0 m 0 s', '0 m', '0 min', '0 s', '0 min', '0 min']],
  [45.9 * S, ['0 m 45 s', '0 m', '0 min', '45 s', '45 sec', '45 sec']],
  [5 * M + 7 * S, ['5 m 7 s', '5 m', '5 min', '5 m', '5 min 7 sec', '5 min 7 sec']],
  [H - 1, ['59 m 59 s', '59 m', '59 min', '59 m', '59 min 59 sec', '59 min 59 sec']],
  [H, ['1 h 0 m', '1 h 0 m', '1 h 0 min', '1 h', '1 h 0 min', '1 h']],
  [H + 5 * S, ['1 h 0 m', '1 h 0 m', '1 h 0 min', '1 h', '1 h 0 min 5 sec', '1 h']],
  [
    31 * H + 2 * M + S,
    ['31 h 2 m', '31 h 2 m', '31 h 2 min', '31 h 2 m', '31 h 2 min 1 sec', '31 h 2 min'],
  ],
])('a duration of %d ms, in each format', (duration, texts) => {
  // The last entry returns its text directly, so it doesn't go through read.
  expect([
    read(numbers.createNumberLockupFormatPropsDurationHMorMS(duration)),
    read(numbers.createNumberLockupFormatPropsDurationHMOrM(duration)),
    read(numbers.createNumberLockupFormatPropsDurationHrMinOrMin(duration)),
    read(numbers.createNumberLockupFormatPropsDurationHrMinOrMinOrS(duration)),
    read(numbers.createNumberLockupFormatPropsDurationHrMinSecOrHMS(duration)),
    numbers.formatDurationShort(duration),
  ]).toEqual(texts);
});

// The formats run while this table is built, so one that throws stops the whole file from loading
// and not just its own row.
test.each([
  ['1 h 0 m 5 s', numbers.createNumberLockupFormatPropsDurationHrMinSecOrHMS(H + 5 * S, false)],
  ['--', numbers.createNumberLockupFormatPropsEmpty()],
  ['6,482', numbers.createNumberLockupFormatPropsCount(6482.4)],
  ['0', numbers.createNumberLockupFormatPropsScore(-0.2)],
  ['78 %', numbers.createNumberLockupFormatPropsPercentage(77.5)],
  ['17.0 %', numbers.createNumberLockupFormatPropsPercentage(17, 1)],
  ['-- bpm', numbers.createNumberLockupFormatPropsHeartRate(null)],
  ['1 pt', numbers.createNumberLockupFormatPropsPoints(0.6)],
  ['0 pts', numbers.createNumberLockupFormatPropsPoints(0)],
  ['73 kg', numbers.createNumberLockupFormatPropsWeight(72.5, 'metric')],
  ['-- lb', numbers.createNumberLockupFormatPropsWeight(0, 'imperial')],
  ['3.11 mi', numbers.createNumberLockupFormatPropsDistance(3.107, 'imperial')],
  ['12.0 km/h', numbers.createNumberLockupFormatPropsSpeed(12, 'metric')],
  ['61:05 /mi', numbers.createNumberLockupFormatPropsPace(H + M + 5 * S, 'imperial')],
  ['-- /km', numbers.createNumberLockupFormatPropsPace(Infinity, 'metric')],
  ['32.0 °F', numbers.createNumberLockupFormatPropsFarenheit(0)],
  ['+0.9 °F', numbers.createNumberLockupFormatPropsFarenheitDeviation(0.5)],
  ['-1.8 °F', numbers.createNumberLockupFormatPropsFarenheitDeviation(-1)],
  ['0.0 °F', numbers.createNumberLockupFormatPropsFarenheitDeviation(-0.01)],
  ['0.80', numbers.createNumberLockupFormatPropsWhr(0.8)],
  ['1,200 cal', numbers.createNumberLockupFormatPropsPinnedMetric(1200, 'cal')],
])('a measure reads "%s"', (text, format) => {
  expect(read(format)).toBe(text);
});

// The row with the UTC text passes only where the local zone is two hours ahead of UTC in June.
// Plain clock times don't depend on the zone.
test.each([
  ['00:05', '12:05 AM'],
  ['12:00', '12:00 PM'],
  ['2025-06-12T21:08:00Z', '11:08 PM'],
  ['late', '--'],
  [undefined, '--'],
])('the time %s reads "%s"', (time, text) => {
  expect(read(numbers.createNumberLockupFormatPropsTime(time))).toBe(text);
});
