import { DateTime } from 'luxon';

import { MINUTE } from './calendar';
import { createDice } from './createDice';
import { habitsOn, NEWCOMERS_HABITS } from './habits';
import { nightEndingOn, type SleepStage } from './nights';
import { stepsOn, type StepSlot } from './steps';

/**
 * The length of an epoch. It is longer than a real band's, so that a week of records fits into a
 * browser's storage.
 */
export const EPOCH_MS = 5 * MINUTE;

/** What a band notices of a person in a few minutes. */
export interface Epoch extends StepSlot {
  heartRate: number;
  /** The sleep stage. Undefined out of bed. */
  stage?: SleepStage['stage'];
}

const PULSE = { awake: 66, light: 56, deep: 51, rem: 60 };
const BEATS_PER_PACE = 0.5;

/** Divides the steps evenly among epochs, and loses none. The last epoch may be shorter. */
export function splitIntoEpochs({ start, end, steps }: StepSlot): StepSlot[] {
  const stepsUntil = (time: number) => Math.round((steps * (time - start)) / (end - start));
  return Array.from({ length: Math.ceil((end - start) / EPOCH_MS) }, (_, index) => {
    const from = start + index * EPOCH_MS;
    const to = Math.min(end, from + EPOCH_MS);
    return { start: from, end: to, steps: stepsUntil(to) - stepsUntil(from) };
  });
}

const whenOver = (day: DateTime) => Math.max(Date.now(), day.endOf('day').toMillis() + 1);

const habitsOf = (personId: string, day: DateTime) =>
  habitsOn(personId, day, whenOver(day)) ?? NEWCOMERS_HABITS;

/** The night that ends on that day, once it is over. Devices also know those of whoever is new. */
export const nightWithDevice = (personId: string, day: DateTime) =>
  nightEndingOn(personId, day, Date.now(), habitsOf(personId, day));

/** The epochs of the whole day, even if it isn't over. */
function workOutEpochs(personId: string, day: DateTime): Epoch[] {
  const habits = habitsOf(personId, day);
  const stages = [day, day.plus({ days: 1 })].flatMap(
    (morning) => nightEndingOn(personId, morning, whenOver(morning), habits)?.stages ?? [],
  );
  const slots = stepsOn(personId, day, whenOver(day), habits);
  const roll = createDice('pulse', personId, day);

  return slots.flatMap(splitIntoEpochs).map((epoch) => {
    const stage = stages.find(({ start, end }) => start <= epoch.start && epoch.start < end)?.stage;
    const pace = epoch.steps / (EPOCH_MS / MINUTE);
    const heartRate = Math.round(PULSE[stage ?? 'awake'] + pace * BEATS_PER_PACE + roll(-3, 3));
    return { ...epoch, stage, heartRate };
  });
}

/**
 * Epochs that were already calculated today. A history ends some weeks before today, so they change
 * each day.
 */
const worked = { today: '', epochs: new Map<string, Epoch[]>() };

function epochsOn(personId: string, day: DateTime): readonly Epoch[] {
  const today = `${DateTime.now().setZone(day.zone).toISODate()} ${day.zoneName}`;
  if (worked.today !== today) {
    worked.today = today;
    worked.epochs.clear();
  }

  const key = `${personId} ${day.toMillis()}`;
  const epochs = worked.epochs.get(key) ?? workOutEpochs(personId, day);
  worked.epochs.set(key, epochs);
  return epochs;
}

/** The epochs that lie wholly between the two times. Days are counted in the zone of the first. */
export function epochsBetween(personId: string, from: DateTime, until: number): Epoch[] {
  const epochs: Epoch[] = [];
  for (let day = from.startOf('day'); day.toMillis() < until; day = day.plus({ days: 1 })) {
    epochs.push(...epochsOn(personId, day));
  }
  return epochs.filter(({ start, end }) => start >= from.toMillis() && end <= until);
}
