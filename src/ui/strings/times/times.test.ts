import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { ONE_HOUR_MS as H, ONE_MINUTE_MS as M, ONE_SECOND_MS as S } from '#platform/utilities';
import {
  formatDay,
  formatDuration,
  formatPeriod,
  formatTime,
  isoToFormattedDate,
} from '#ui/strings';

test.each([
  ['2025-06-13', 'd', 'Today'],
  ['2025-06-12T22:30:00Z', 'd', 'Today'],
  ['2025-06-12', 'd', 'Yesterday'],
  ['2025-06-11', 'd', 'Wed, Jun 11'],
  ['2024-06-13', 'd', 'Thu, Jun 13, 2024'],
  ['2025-06-15', 'w', 'Jun 9 – 15'],
  ['2024-07-30', 'w', 'Jul 29 – Aug 4, 2024'],
  ['2025-06-13', 'M', 'June 2025'],
  ['2025-06-13', 'y', '2025'],
  ['soon', 'd', '--'],
] as const)('%s by "%s" reads "%s"', (iso, unit, text) => {
  expect(isoToFormattedDate(iso, unit)).toBe(text);
});

test('today is written as any other day, and as a period of one day', () => {
  const today = DateTime.now();
  expect([formatDay(today), formatPeriod(today.startOf('day'), today.endOf('day'))]).toEqual([
    'Fri, Jun 13',
    'Fri, Jun 13',
  ]);
});

test.each([
  [0, 5, '12:05 AM'],
  [12, 0, '12:00 PM'],
  [15, 11, '3:11 PM'],
])('the clock shows %d:%d as "%s", also on a phone in another language', (hour, minute, text) => {
  expect(formatTime({ hour, minute })).toBe(text);
  expect(formatTime(DateTime.local(2025, 6, 13, hour, minute, { locale: 'de' }))).toBe(text);
});

test.each([
  [7 * H + 25 * M + 59 * S, '7 h 25 min'],
  [H - 1, '59 min 59 sec'],
  [2 * H, '2 h'],
  [45 * M, '45 min'],
  [45.9 * S, '45 sec'],
  [999, '0 min'],
  [-H, '0 min'],
])('%d ms last "%s"', (milliseconds, text) => {
  expect(formatDuration(milliseconds)).toBe(text);
});
