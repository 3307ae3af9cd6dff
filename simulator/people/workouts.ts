import type { DateTime } from 'luxon';

import { atHour, MINUTE, type Span } from './calendar';
import { createDice, type Dice } from './createDice';
import { habitsOn, type Sport } from './habits';
import { planOf } from './steps';

interface Workout extends Span, Pick<Sport, 'sessionSubtype' | 'creationType'> {
  pauses: Span[];
}

const RUNNING_PACE = 130;

function practise(sport: Sport, day: DateTime, roll: Dice): Workout[] {
  const isSkipped = roll(0, 1) < 0.2;
  if (isSkipped || sport.weekday !== day.weekday) return [];

  const { sessionSubtype, creationType } = sport;
  const start = atHour(day, sport.startsAt + roll(0, 0.5));
  const after = (minutes: number) => start + Math.round(minutes) * MINUTE;
  const minutes = sport.minutes * roll(0.8, 1.25);
  const breather = { start: after(minutes / 2), end: after(minutes / 2 + 3) };
  const pauses = creationType === 'LiveWorkout' ? [breather] : [];
  return [{ sessionSubtype, creationType, start, end: after(minutes), pauses }];
}

/** The finished workouts of that calendar day. `place` numbers them, and never changes. */
export function workoutsOn(personId: string, day: DateTime, now = Date.now()) {
  const habits = habitsOn(personId, day, now);
  if (!habits) return [];

  const roll = createDice('sports', personId, day);
  const outings = planOf(personId, habits, day).outings.map(
    ({ start, end, stepsPerMinute }): Workout => ({
      sessionSubtype: stepsPerMinute >= RUNNING_PACE ? 'Running' : 'Walking',
      creationType: 'Automatic',
      start,
      end,
      pauses: [],
    }),
  );
  return [...outings, ...habits.sports.flatMap((sport) => practise(sport, day, roll))]
    .map((workout, place) => ({ ...workout, place }))
    .filter(({ end }) => end <= now);
}
