import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { checkLastScanWithin24Hours, daysSinceDateTime, recentScanTime } from './index';

test.each([
  ['2025-06-13T00:01', '2025-06-12T23:59', 1],
  ['2025-06-13T23:59', '2025-06-13T00:00', 0],
  ['2025-06-13T12:00', '2025-06-14T01:00', -1],
  // The clock was changed between these two times.
  ['2025-03-31T12:00', '2025-03-30T01:00', 1],
])('at %s, %s is %i days ago', (now, time, days) => {
  vi.useFakeTimers({ now: new Date(now) });
  expect(daysSinceDateTime(DateTime.fromISO(time))).toBe(days);
});

test.each([
  [null, false],
  ['soon', false],
  ['2025-06-12T15:00:01', true],
  ['2025-06-12T14:59:59', false],
])('a latest capture at "%s" is of the last 24 hours: %s', async (stored, isRecent) => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers({ now: new Date('2025-06-13T15:00:00'), toFake: ['Date'] });
  if (stored) await recentScanTime.write(stored);
  expect(await checkLastScanWithin24Hours()).toBe(isRecent);
});
