import type { DateTime } from 'luxon';

import { atHour, isWeekend, MINUTE, type Span } from './calendar';
import { createDice, type Dice } from './createDice';
import { habitsOn, type Habits } from './habits';

export interface SleepStage extends Span {
  stage: 'awake' | 'light' | 'deep' | 'rem';
}

/** A night, from going to bed (`start`) to waking (`end`). */
export interface Night extends Span {
  /** The sleep stages, in order and without a gap. */
  stages: SleepStage[];
}

/** The night that ends on that calendar day, in the day's own zone, once it is over. */
export function nightEndingOn(
  personId: string,
  day: DateTime,
  now = Date.now(),
  habits = habitsOn(personId, day, now),
): Night | undefined {
  if (!habits) return undefined;

  const inBed = timeInBed(personId, habits, day);
  if (inBed.end > now) return undefined;
  return { ...inBed, stages: stagesOf(inBed, createDice('stages', personId, day)) };
}

/** The time in bed during the night that ends on that day, even if it isn't over. */
export function timeInBed(personId: string, habits: Habits, day: DateTime): Span {
  const roll = createDice('night', personId, day);
  const lieIn = isWeekend(day) ? roll(0.75, 1.5) : 0;
  const end = atHour(day, habits.wakesAt + lieIn + roll(-0.3, 0.3));
  const hours = habits.hoursInBed + lieIn / 2 + roll(-0.75, 0.5);
  return { start: end - Math.round(hours * 60) * MINUTE, end };
}

function stagesOf(inBed: Span, roll: Dice): SleepStage[] {
  const stages: SleepStage[] = [];
  let reached = inBed.start;

  function add(stage: SleepStage['stage'], minutes: number) {
    const end = Math.min(inBed.end, reached + Math.round(minutes) * MINUTE);
    if (end > reached) stages.push({ stage, start: reached, end });
    reached = end;
  }

  add('awake', roll(6, 22));
  // Sleep has cycles of about an hour and a half: deep sleep comes early in the night, dreams come
  // late.
  for (let cycle = 1; reached < inBed.end; cycle++) {
    add('light', roll(20, 35));
    add('deep', roll(30, 50) / cycle);
    add('light', roll(15, 25));
    add('rem', roll(8, 16) + cycle * 4);
    add('awake', roll(1, 7));
  }
  return stages;
}
