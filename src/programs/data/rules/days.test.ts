/*
 * Checks which day of a program is today, how far the program has come, and when playing a film
 * marks a day. The simulated clock sets the time for the rules that read it themselves, while the
 * progress gets its time as an argument.
 */
import { DateTime } from 'luxon';
import { beforeEach, describe, expect, test } from 'vitest';

import type { CollectionType } from '#platform/catalog';
import type { OutcomeStateName } from '#programs/base';
import { simulatedPhone } from '#simulator/phone';

import { currentDayAdherenceState, getCurrentAdherenceDay, getExperimentProgress } from './days';
import { shouldAdhereToMediaBasedProgram } from './howDaysAreMarked';
import { createWrapper } from './rules.fixtures';

const { clock } = simulatedPhone;

beforeEach(() => simulatedPhone.reset());

// A day includes its start but not its end: midnight already belongs to the next day, and the
// midnight after the last day to none.
test.each([
  ['2025-06-11T23:59', undefined],
  ['2025-06-12T00:00', 'day-1'],
  ['2025-06-12T23:59', 'day-1'],
  ['2025-06-13T00:00', 'day-2'],
  ['2025-06-14T00:00', undefined],
])('at %s, the current day is %s', (now, dayId) => {
  clock.set(now);
  const wrapper = createWrapper({ start: '2025-06-12', states: ['ADHERED', 'NOT_ADHERED'] });
  expect(getCurrentAdherenceDay(wrapper)?.dayId).toBe(dayId);
});

test('without any days, nothing is known of today', () => {
  // Takes only the instance from the wrapper, so that the adherence record is missing altogether.
  const { userExperimentInstance } = createWrapper({ start: '2025-06-13', states: ['ADHERED'] });
  expect(currentDayAdherenceState({ userExperimentInstance })).toBe('NO_DATA');
});

// Weeks count from 0 and stay within the program. Day 35 would be week 5, but 14 days end with
// week 1. A length of 10 also has a week 1, as a begun week counts. The day before the start gives
// -1 day, yet week 0.
test.each([
  // The clocks go forward on the fourth day.
  { length: 14, today: '2025-03-27T08:00', days: 0, week: 0 },
  { length: 14, today: '2025-04-02T23:59', days: 6, week: 0 },
  { length: 14, today: '2025-04-03T00:00', days: 7, week: 1 },
  { length: 14, today: '2025-05-01T08:00', days: 35, week: 1 },
  { length: 10, today: '2025-04-04T08:00', days: 8, week: 1 },
  { length: 14, today: '2025-03-26T08:00', days: -1, week: 0 },
])('on $today, a program of $length days is in week $week', ({ length, today, days, week }) => {
  const states = Array.from({ length }, () => 'NO_DATA' as const);
  const now = DateTime.fromISO(today, { zone: 'Europe/Berlin' });
  expect(getExperimentProgress(createWrapper({ start: '2025-03-27', states }), now)).toMatchObject({
    daysSinceExperimentStart: days,
    experimentLengthDays: length,
    currentWeekOfExperiment: week,
  });
});

describe('playing a film', () => {
  const film = (id: string) => ({ id, type: 'Video' as const });
  // Only the last film of a list can mark the day, so "yoga" counts and "warm-up" doesn't.
  const playlists = [{ title: '', assets: [film('warm-up'), film('yoga')] }];
  interface Case {
    what: string;
    playback?: typeof played;
    state?: OutcomeStateName;
    type?: CollectionType;
    isDone: boolean;
  }
  const played = { assetId: 'yoga', position: 90, duration: 100 };

  // Each case changes one thing about the first, which is the only one that marks the day. A
  // duration of 0 must not reach the division.
  test.each<Case>([
    { what: 'to 90 %', playback: played, isDone: true },
    { what: 'to less', playback: { ...played, position: 89.9 }, isDone: false },
    { what: 'of unknown length', playback: { ...played, duration: 0 }, isDone: false },
    { what: "that isn't the last", playback: { ...played, assetId: 'warm-up' }, isDone: false },
    { what: 'on a day that is done', state: 'ADHERED', isDone: false },
    { what: 'of a program with answers', type: 'BOOLEAN', isDone: false },
  ])('$what marks the day: $isDone', ({ playback = played, state, type = 'MEDIA', isDone }) => {
    clock.set('2025-06-13T12:00');
    const day = getCurrentAdherenceDay(
      createWrapper({ start: '2025-06-13', states: [state ?? 'NO_DATA'] }),
    );
    expect(shouldAdhereToMediaBasedProgram(playback, day, type, playlists)).toBe(isDone);
    // The same lists have to work as those of the segment when the day has none of its own.
    expect(shouldAdhereToMediaBasedProgram(playback, day, type, [], playlists)).toBe(isDone);
  });
});
