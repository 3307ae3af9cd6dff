import type { DateTime } from 'luxon';

/** What a person's days are made from. Times of day are hours after midnight: 6.5 is 6:30. */
export interface Habits {
  /** How many weeks back from today the person's records go. */
  weeksOfHistory: number;
  wakesAt: number;
  hoursInBed: number;
  /** The steps of an ordinary working day, without an outing. */
  everydaySteps: number;
  /** A regular walk or run. */
  outing: { weekdays: readonly number[]; startsAt: number; stepsPerMinute: number };
  /** Workouts other than walks and runs. Friday is everybody's day of rest. */
  sports: readonly Sport[];
}

export interface Sport {
  /** A member of `SessionSubtype`, and one of `CreationType`. */
  sessionSubtype: string;
  creationType: string;
  weekday: number;
  startsAt: number;
  minutes: number;
}

const HABITS: Record<string, Habits> = {
  'person-maya': {
    weeksOfHistory: 10,
    wakesAt: 6.75,
    hoursInBed: 7.75,
    everydaySteps: 8000,
    outing: { weekdays: [2, 4, 7], startsAt: 18, stepsPerMinute: 160 },
    sports: [
      { sessionSubtype: 'Yoga', creationType: 'Manual', weekday: 1, startsAt: 19, minutes: 45 },
      {
        sessionSubtype: 'Weightlifting',
        creationType: 'LiveWorkout',
        weekday: 3,
        startsAt: 18.5,
        minutes: 40,
      },
      {
        sessionSubtype: 'Stretching',
        creationType: 'Manual',
        weekday: 4,
        startsAt: 7.25,
        minutes: 15,
      },
      {
        sessionSubtype: 'Cycling',
        creationType: 'Automatic',
        weekday: 6,
        startsAt: 15,
        minutes: 45,
      },
    ],
  },
  'person-jonas': {
    weeksOfHistory: 4,
    wakesAt: 7.5,
    hoursInBed: 6.5,
    everydaySteps: 3200,
    outing: { weekdays: [6], startsAt: 14, stepsPerMinute: 95 },
    sports: [
      {
        sessionSubtype: 'Cycling',
        creationType: 'Automatic',
        weekday: 3,
        startsAt: 18,
        minutes: 30,
      },
      { sessionSubtype: 'Yardwork', creationType: 'Manual', weekday: 7, startsAt: 15, minutes: 40 },
    ],
  },
};

/** The days of whoever is new. Only their devices know of them, as they have no records yet. */
export const NEWCOMERS_HABITS: Habits = {
  weeksOfHistory: 0,
  wakesAt: 7,
  hoursInBed: 7.5,
  everydaySteps: 7000,
  outing: { weekdays: [1, 3, 6], startsAt: 18, stepsPerMinute: 125 },
  sports: [],
};

/** The person's habits. Undefined if they have no records as old as that day. */
export function habitsOn(personId: string, day: DateTime, now: number): Habits | undefined {
  const habits = HABITS[personId];
  if (!habits) return undefined;
  const endOfHistory = day.plus({ weeks: habits.weeksOfHistory }).endOf('day');
  return now <= endOfHistory.toMillis() ? habits : undefined;
}
