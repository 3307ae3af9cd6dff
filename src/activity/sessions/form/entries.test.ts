/*
 * Checks which problem checkEntries reports first, which fields it returns for sound entries, and
 * how a start reads in the form. The starts have no offset, so they are read in the phone's time
 * zone.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import type { Entries } from '../ActivityValues';
import { checkEntries } from './entries';
import { formatDateTime } from './entryTexts';

/**
 * A case gives only the units it needs, as the rest are zero. The last argument can override any
 * entry, such as the type.
 */
const entriesOf = (start: string, total: object, more?: Partial<Entries>): Entries => ({
  activityType: 'Rowing',
  activityStartTime: DateTime.fromISO(start),
  activityTotalTime: { hours: 0, minutes: 0, seconds: 0, ...total },
  ...more,
});
const NO_TYPE = { activityType: undefined };

test.each([
  ['no time, before the type', entriesOf('2025-06-13T16:00', {}, NO_TYPE), 'TotalTime'],
  ['more than a day', entriesOf('2025-06-01', { hours: 24, seconds: 1 }), 'TotalTime'],
  ['no type, before the future', entriesOf('2025-06-13T16:00', { minutes: 5 }, NO_TYPE), 'Type'],
  ['an end in a second', entriesOf('2025-06-13T14:00', { hours: 1, seconds: 1 }), 'Future'],
  ['an end just now', entriesOf('2025-06-13T14:00', { hours: 1 }), 'sound'],
  ['a whole day', entriesOf('2025-06-01', { hours: 24 }), 'sound'],
])('entries with %s', (_, entries, verdict) => {
  // This is 15:00 for these cases, whose zone is two hours ahead in June. So an hour from 14:00
  // ends exactly now, which is allowed, and one more second is in the future.
  vi.useFakeTimers({ now: Date.parse('2025-06-13T13:00:00Z') });
  const result = checkEntries(entries);
  expect(typeof result === 'string' ? result : 'sound').toBe(verdict);
});

test('a workout that is entered after the clocks have changed has the offset of its own day', () => {
  const evening = entriesOf('2025-01-10T23:30', { minutes: 20 });
  // The offset is 1 on this winter day, though it's 2 in June.
  expect(checkEntries(evening)).toMatchObject({ localTimeOffset: 1 });
});

test("times are sent in UTC, with the phone's offset in hours", () => {
  simulatedPhone.clock.setTimeZone('Asia/Kolkata');
  expect(checkEntries(entriesOf('2025-06-12T23:30', { minutes: 45, seconds: 1.5 }))).toEqual({
    startTime: '2025-06-12T18:00:00.000Z',
    endTime: '2025-06-12T18:45:01.500Z',
    sessionSubtype: 'Rowing',
    localTimeOffset: 5.5,
  });
});

// Midnight and noon both read 12, and a year appears only if it isn't the current one.
test.each([
  ['2025-06-13T00:07', 'Today, 12:07\u00a0am'],
  ['2025-03-04T12:00', 'Tue Mar 4, 12:00\u00a0pm'],
  ['2024-06-13T23:59', 'Thu Jun 13, 2024, 11:59\u00a0pm'],
])('%s reads "%s"', (time, text) => {
  expect(formatDateTime(DateTime.fromISO(time))).toBe(text);
});
