import { DateTime } from 'luxon';
import { describe, expect, it } from 'vitest';

import {
  epochsBetween,
  findAccount,
  isAsleep,
  listAccounts,
  nightEndingOn,
  personsOf,
  stepsOn,
} from './index';

const MAYA = 'person-maya';
const JONAS = 'person-jonas';
const HOUR = 3_600_000;

const at = (time: string, zone = 'Europe/Berlin') => DateTime.fromISO(time, { zone });
const today = at('2026-11-11T15:10');
const now = today.toMillis();

/** These are four whole weeks, in which the clocks went back. */
const pastDays = Array.from({ length: 28 }, (_, index) => today.minus({ days: index + 1 }));

function totalOn(personId: string, day: DateTime) {
  return stepsOn(personId, day, now).reduce((total, slot) => total + slot.steps, 0);
}

it('has two accounts with a person each, and a new one', () => {
  const households = listAccounts().map(({ id }) => [id, personsOf(id).map(({ name }) => name)]);
  expect(households).toEqual([
    ['maya', ['Maya']],
    ['jonas', ['Jonas']],
    ['new', []],
  ]);
  expect(findAccount('nobody')).toBeUndefined();
});

it('gives the same figures on every machine', () => {
  expect(totalOn(MAYA, at('2026-11-10'))).toBe(8486);
  expect(nightEndingOn(MAYA, today, now)?.end).toBe(at('2026-11-11T06:29').toMillis());
});

it.each([
  ['ten weeks ago', MAYA, today.minus({ weeks: 10 }), true],
  ['the day before that', MAYA, today.minus({ weeks: 10, days: 1 }), false],
  ['tomorrow', MAYA, today.plus({ days: 1 }), false],
  ['a person who was just created', 'person-noor', today, false],
])('has or lacks records for %s', (_, personId, day, isRecorded) => {
  expect(stepsOn(personId, day, now).length > 0).toBe(isRecorded);
  expect(nightEndingOn(personId, day, now) !== undefined).toBe(isRecorded);
});

it('lets the bands of new people record days of their own', () => {
  const [noors, theos] = ['person-noor', 'person-theo'].map((personId) =>
    epochsBetween(personId, today.minus({ days: 1 }), now),
  );
  expect(noors?.reduce((total, { steps }) => total + steps, 0)).toBeGreaterThan(2000);
  expect(noors?.some(isAsleep)).toBe(true);
  expect(noors).not.toEqual(theos);
});

describe('steps', () => {
  it('end with the last finished half hour, and go on from there without a jump', () => {
    const soFar = stepsOn(MAYA, today, now);
    const wholeDay = stepsOn(MAYA, today.startOf('day'), now + 48 * HOUR);
    expect(soFar.at(-1)?.end).toBe(at('2026-11-11T15:00').toMillis());
    expect(wholeDay.slice(0, soFar.length)).toEqual(soFar);
  });

  it.each([
    ['2026-11-10', 'Asia/Kathmandu', 48],
    ['2026-03-29', 'Europe/Berlin', 46],
    ['2026-10-25', 'Europe/Berlin', 50],
    ['2026-09-06', 'America/Santiago', 46], // a day without a midnight
  ])('fill %s in %s with %i slots', (date, zone, count) => {
    const day = at(date, zone);
    const slots = stepsOn(MAYA, day, day.toMillis() + 48 * HOUR);
    expect(slots).toHaveLength(count);
    expect(slots[0]?.start).toBe(day.toMillis());
    expect(slots.at(-1)?.end).toBe(day.plus({ days: 1 }).startOf('day').toMillis());
  });

  it.each([
    [MAYA, 4500, 17_500],
    [JONAS, 1500, 8500],
  ])('of %s lie between %i and %i a day, and vary', (personId, least, most) => {
    const totals = pastDays.map((day) => totalOn(personId, day));
    expect(Math.min(...totals)).toBeGreaterThan(least);
    expect(Math.max(...totals)).toBeLessThan(most);
    expect(Math.max(...totals)).toBeGreaterThan(1.5 * Math.min(...totals));
  });

  it.each([MAYA, JONAS])('are not taken by %s while in bed', (personId) => {
    const nights = [today, ...pastDays].flatMap((day) => nightEndingOn(personId, day, now) ?? []);
    const slotsInBed = pastDays
      .flatMap((day) => stepsOn(personId, day, now))
      .filter((slot) => nights.some(({ start, end }) => start <= slot.start && slot.end <= end));
    expect(new Set(slotsInBed.map((slot) => slot.steps))).toEqual(new Set([0]));
  });
});

describe('a night', () => {
  it('is not known before it is over', () => {
    expect(nightEndingOn(MAYA, today, at('2026-11-11T05:00').toMillis())).toBeUndefined();
  });

  it.each([MAYA, JONAS])('of %s is of a usual length, and filled by its stages', (personId) => {
    const nights = pastDays.flatMap((day) => nightEndingOn(personId, day, now) ?? []);
    expect(nights).toHaveLength(28);
    for (const { start, end, stages } of nights) {
      expect((end - start) / HOUR).toBeGreaterThan(5.5);
      expect((end - start) / HOUR).toBeLessThan(9.5);
      expect([...stages.map((stage) => stage.start), end]).toEqual([
        start,
        ...stages.map((stage) => stage.end),
      ]);
      expect(new Set(stages.map(({ stage }) => stage)).size).toBe(4);
    }
  });
});
