import type { DateTime } from 'luxon';

import { atHour, isWeekend, MINUTE, minutesInCommon, type Span } from './calendar';
import { createDice, type Dice } from './createDice';
import { habitsOn, type Habits } from './habits';
import { timeInBed } from './nights';

/** Half an hour of steps, as the band counts it. */
export interface StepSlot extends Span {
  steps: number;
}

/** A time that the person spends on their feet. */
interface Bout extends Span {
  stepsPerMinute: number;
}

const SLOT_MINUTES = 30;
const WAKING_MINUTES = 16 * 60;

/**
 * The finished half hours of that calendar day, in the day's own zone: 48 for a whole day, 46 or 50
 * when the clocks change. A slot never changes once it's there.
 */
export function stepsOn(
  personId: string,
  day: DateTime,
  now = Date.now(),
  habits = habitsOn(personId, day, now),
): StepSlot[] {
  if (!habits) return [];

  const { roll, steps, errands, outings } = planOf(personId, habits, day);
  const bouts = [...errands, ...outings];
  const idlePace = steps / 2 / WAKING_MINUTES;
  const nights = [day, day.plus({ days: 1 })].map((end) => timeInBed(personId, habits, end));

  return slotsOf(day, now).map((slot) => {
    const awake = SLOT_MINUTES - sum(nights.map((night) => minutesInCommon(slot, night)));
    const walked = sum(bouts.map((bout) => minutesInCommon(slot, bout) * bout.stepsPerMinute));
    return { ...slot, steps: Math.round(walked + awake * idlePace * roll(0.1, 1.9)) };
  });
}

/** The steps planned for the whole day, even if it isn't over. */
export function planOf(personId: string, habits: Habits, day: DateTime) {
  const roll = createDice('steps', personId, day);
  const steps = habits.everydaySteps * (isWeekend(day) ? roll(0.6, 1.25) : roll(0.8, 1.2));
  // Half of the steps are taken on the day's errands, the other half in between.
  const errands = errandsOn(day, steps / 2, roll);
  return { roll, steps, errands, outings: outingsOn(day, habits, roll) };
}

function slotsOf(day: DateTime, now: number): Span[] {
  const length = SLOT_MINUTES * MINUTE;
  const limit = Math.min(now, day.endOf('day').toMillis() + 1);
  const slots: Span[] = [];
  for (let start = day.startOf('day').toMillis(); start + length <= limit; start += length) {
    slots.push({ start, end: start + length });
  }
  return slots;
}

/** Walks to work, to lunch and home again; at the weekend, to the shops and back. */
function errandsOn(day: DateTime, steps: number, roll: Dice): Bout[] {
  const hours = isWeekend(day) ? [roll(10, 11), roll(12, 13)] : [8.25, 12.25, 16.75];
  const pace = 100;
  return hours.map((hour) => boutOf(day, hour + roll(0, 0.5), steps / hours.length / pace, pace));
}

function outingsOn(day: DateTime, { outing }: Habits, roll: Dice): Bout[] {
  const isSkipped = roll(0, 1) < 0.2;
  if (isSkipped || !outing.weekdays.includes(day.weekday)) return [];
  return [boutOf(day, outing.startsAt + roll(0, 1), roll(22, 42), outing.stepsPerMinute)];
}

function boutOf(day: DateTime, hour: number, minutes: number, stepsPerMinute: number): Bout {
  const start = atHour(day, hour);
  return { start, end: start + Math.round(minutes) * MINUTE, stepsPerMinute };
}

function sum(numbers: number[]): number {
  return numbers.reduce((total, number) => total + number, 0);
}
