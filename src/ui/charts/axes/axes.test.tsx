/*
 * Checks the charts' axes by the labels they draw, read back as one line of text, and by the
 * ranges and widths they report to the chart. Time axes are tried in several zones and around a
 * change of the clocks, since their ticks are local midnights. The present is again in June 2025,
 * which the axes made from a bare granularity depend on.
 */
import { DateTime } from 'luxon';
import { describe, expect, test } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { ONE_HOUR_MS, ONE_MINUTE_MS, range } from '#platform/utilities';
import {
  createCustomTimeSpanAxisWithInfo,
  createTimeAxisInfo,
  createVerticalAxisWithInfo,
  formatGraphShortDuration,
  getTimeAxisTicks,
  HorizontalAxis,
  renderRivuzeTimeWindowAxis,
} from '#ui/charts';

import { readLabels, renderInFrame } from '../charts.fixtures';

describe.each(['UTC', 'Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'a window in %s',
  (zone) => {
    // A month's axis consists of whole weeks. March 2025 begins on a Saturday, so its first week
    // starts on February 24 and its last ends on April 6, while February 2021 fills exactly four
    // weeks. A week has no labels on this axis.
    test.each([
      ['M', '2024-01', '1-7 Jan 8-14 15-21 22-28 29-4 Feb'],
      ['M', '2025-03', '24-2 Feb 3-9 Mar 10-16 17-23 24-30 31-6 Apr'],
      ['M', '2021-02', '1-7 Feb 8-14 15-21 22-28'],
      ['Y', '2024-01', 'J F M A M J J A S O N D'],
      ['W', '2024-01', ''],
    ] as const)('%s from %s is labelled "%s"', (granularity, month, labels) => {
      const startTime = DateTime.fromISO(month, { zone });
      renderInFrame(renderRivuzeTimeWindowAxis({ granularity, startTime }));

      expect(readLabels()).toBe(labels);
    });
  },
);

// The local zone is one hour ahead of UTC on March 24 and two on March 31, so the same local
// midnight is written as 23:00 and then 22:00.
test('ticks are local midnights, written in UTC, across a change of the clocks', () => {
  expect(getTimeAxisTicks('M', DateTime.fromISO('2025-03-01')).slice(-2)).toEqual([
    '2025-03-23T23:00:00.000Z',
    '2025-03-30T22:00:00.000Z',
  ]);
});

// Hours run to 23, the last hour's start, but five-minute steps run to 288, which is the end of
// the day, so 12 AM appears twice. June 2025 begins on a Sunday, and thus touches six weeks.
test.each([
  ['D', 'W', 'H', 0, 23, '12 AM 6 AM 12 PM 6 PM 11 PM'],
  ['D', 'W', 'awakeHours', 6, 23, '6 AM 12 PM 6 PM 11 PM'],
  ['D', 'W', '5m', 0, 288, '12 AM 6 AM 12 PM 6 PM 12 AM'],
  ['W', 'W', 'H', 1, 7, 'M T W T F S S'],
  ['M', 'D', 'H', 1, 30, '1 8 15 22 30'],
  ['M', 'W', 'H', 1, 6, '26-1 May 2-8 Jun 9-15 16-22 23-29 30-6 Jul'],
  ['Y', 'W', 'H', 1, 12, 'J F M A M J J A S O N D'],
] as const)('%s by %s and %s runs from %d to %d', (granularity, month, day, min, max, labels) => {
  const info = createTimeAxisInfo(createTimeWindow(granularity), month, day);
  renderInFrame(info.axis);

  expect(info).toMatchObject({ min, max });
  expect(readLabels()).toBe(labels);
});

// `range` leaves out its end, so 48 minutes end at 47m. Eight half minutes end at index 7, or
// 3m30s, and 199,999 seconds come to 55h33m, with the odd seconds left out.
test.each([
  ['minutes', range(0, 48), '0 15m 30m 47m'],
  ['minutes', range(0, 17), '0 5m 10m 16m'],
  ['thirtySeconds', range(0, 8), '0 1m 2m 3m30s'],
  ['oneSecond', range(0, 200_000), '0 19h 38h 55h33m'],
  ['hours', [3], '3h'],
  ['hours', [], ''],
] as const)('a span in %s is labelled with the time gone by (%#)', (type, values, labels) => {
  const { axis, min, max } = createCustomTimeSpanAxisWithInfo({ type, [type]: values });
  renderInFrame(axis);

  // Without values the axis falls back to a range from 1 to 1, so both ends are still numbers.
  expect([min, max]).toEqual([values[0] ?? 1, values.at(-1) ?? 1]);
  expect(readLabels()).toBe(labels);
});

// Of the thirty labels from 10 to 39, every second one is kept, starting with the first, so 39
// isn't drawn.
test('labels that would run into each other are thinned out', () => {
  renderInFrame(<HorizontalAxis labels={range(10, 40).map(String)} />);

  expect(readLabels()).toBe('10 12 14 16 18 20 22 24 26 28 30 32 34 36 38');
});

// The left width follows the longest label, at 7 for each character: 3 characters give 44, 5 give
// 58 and 6 give 65. The right width stays the same.
test.each([
  ['raw', 5000, '0 5,000 10,000', 65],
  ['percentage', 15, '0% 15% 30%', 44],
  ['time_milliseconds', 45 * ONE_MINUTE_MS, '0m 45m 90m', 44],
  ['time_milliseconds', 1.5 * ONE_HOUR_MS, '0 1h30m 3h', 58],
] as const)('a vertical axis of the type %s in steps of %d', (type, step, labels, leftWidth) => {
  const info = createVerticalAxisWithInfo([0, step, 2 * step], type);
  renderInFrame(info.axisComponent);

  expect(readLabels()).toBe(labels);
  expect(info).toMatchObject({ recommendedLeftWidth: leftWidth, recommendedRightWidth: 16 });
  // Three ticks but two lines: one tick goes without a grid line.
  expect(document.querySelectorAll('line')).toHaveLength(2);
});

// "100" above "h" counts as 3 characters, not as the 5 of the whole text. The larger
// `labelToAxisWidth` makes the width 49, where three characters gave 44 above.
test("a label of the caller's own is as wide as its longest line", () => {
  const tickFormat = (value: number) => `${value}\nh`;
  const info = createVerticalAxisWithInfo([0, 100], 'raw', { tickFormat, labelToAxisWidth: 12 });

  expect(info).toMatchObject({ maxCharactersCount: 3, recommendedLeftWidth: 49 });
});

// Less than a full second gives an empty text, not a zero, and so does a missing duration.
test.each([0, 999, undefined])('a duration of %s ms has no short text', (duration) => {
  expect(formatGraphShortDuration(duration)).toBe('');
});
