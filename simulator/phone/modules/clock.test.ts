import { DateTime } from 'luxon';
import { describe, expect, test, vi } from 'vitest';

import { followSimulatedClock } from '../followSimulatedClock';
import { simulatedPhone } from '../simulatedPhone';

const { clock } = simulatedPhone;
const START = 'Fri 2025-06-13 15:00 Europe/Berlin';

const shownTime = () => DateTime.now().toFormat('ccc yyyy-MM-dd HH:mm z', { locale: 'en' });

describe.each([
  ['real', () => {}],
  ['fake', () => vi.useFakeTimers()],
])('with %s timers', (_, useTimers) => {
  test('a test starts on the same Friday afternoon, and so does a new phone', () => {
    useTimers();
    expect(shownTime()).toBe(START);
    expect(new Date().getHours()).toBe(15);

    clock.jump(86_400_000);
    clock.setTimeZone('Asia/Tokyo');
    expect(shownTime()).toBe('Sat 2025-06-14 22:00 Asia/Tokyo');

    simulatedPhone.reset();
    expect(shownTime()).toBe(START);
  });

  test("a time without an offset is in the phone's zone", () => {
    useTimers();
    clock.setTimeZone('Asia/Tokyo');

    clock.set('2026-01-01T09:00');

    expect(new Date().toISOString()).toMatch(/^2026-01-01T00:00/);
  });
});

test('the clock runs', async () => {
  const before = clock.now();

  await vi.waitFor(() => expect(clock.now()).toBeGreaterThan(before));
});

test('a jump runs no timer', () => {
  vi.useFakeTimers();
  const timer = vi.fn<() => void>();
  setTimeout(timer, 1000);

  clock.jump(5000);
  vi.advanceTimersByTime(999);

  expect(timer).not.toHaveBeenCalled();
});

test('following the clock twice moves the time once, and other dates not at all', () => {
  followSimulatedClock(globalThis);

  expect(shownTime()).toBe(START);
  expect(new Date(0).getTime()).toBe(0);
  expect(structuredClone(new Date())).toBeInstanceOf(Date);
});

test('refuses what is no time or no zone', () => {
  expect(() => clock.set('soon')).toThrow('"soon" is no time.');
  expect(() => clock.setTimeZone('Mars/Olympus')).toThrow('is no time zone');
});
