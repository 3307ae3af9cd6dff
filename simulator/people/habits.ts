import type { DateTime } from 'luxon';

/** What a person's days are made from. Times of day are hours after midnight: 6.5 is 6:30. */
export interface Habits {
  /** How far back from today their records go. */
  weeksOfHistory: number;
  wakesAt: number;
  hoursInBed: number;
  /** Of an ordinary working day, without an outing. */
  everydaySteps: number;
  /** A walk or a run. */
  outing: { weekdays: readonly number[]; startsAt: number; stepsPerMinute: number };
}

const HABITS: Record<string, Habits> = {
  'person-maya': {
    weeksOfHistory: 10,
    wakesAt: 6.75,
    hoursInBed: 7.75,
    everydaySteps: 8000,
    outing: { weekdays: [2, 4, 7], startsAt: 18, stepsPerMinute: 160 },
  },
  'person-jonas': {
    weeksOfHistory: 4,
    wakesAt: 7.5,
    hoursInBed: 6.5,
    everydaySteps: 3200,
    outing: { weekdays: [6], startsAt: 14, stepsPerMinute: 95 },
  },
};

/** Nothing if the person has no records as old as that day, or none at all. */
export function habitsOn(personId: string, day: DateTime, now: number): Habits | undefined {
  const habits = HABITS[personId];
  if (!habits) return undefined;
  const endOfHistory = day.plus({ weeks: habits.weeksOfHistory }).endOf('day');
  return now <= endOfHistory.toMillis() ? habits : undefined;
}
