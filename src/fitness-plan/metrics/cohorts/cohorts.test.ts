import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { DADE_GENERIC_COHORT, EffortLevel } from './DadeCohort';
import { dadeCohortsClient } from './dadeCohortsClient';
import { MODEL_DATA } from './modelData';

const { getDadeCohortForCustomer, getNormalDadeCohortForCustomer } = dadeCohortsClient;
const warnings = () => simulatedPhone.log.messages({ tag: 'PfpPlatformDade', level: 'warn' });

beforeEach(() => simulatedPhone.reset());

test('who is like somebody follows from age, gender and figure; an upper limit lies outside', () => {
  const rangeOf = (bodyFat: number, age: number) =>
    getDadeCohortForCustomer('LOSE_FAT', bodyFat, age, 'female').metricRange;

  expect(rangeOf(25.9, 29)).toEqual({ from: 12, to: 26 });
  expect(rangeOf(26, 29)).toEqual({ from: 26, to: 31 });
  expect(rangeOf(26, 30)).toEqual({ from: 13, to: 29 });
  expect(rangeOf(60, 90)).toMatchObject({ from: 39 });
  expect(warnings()).toEqual([]);
});

test('nobody below the normal range is promised a loss, and nothing is promised without a figure', () => {
  expect(getDadeCohortForCustomer('LOSE_FAT', 11, 25, 'female').expectedTarget).toBeUndefined();
  expect(getDadeCohortForCustomer('LOSE_FAT', 12, 25, 'female').expectedTarget).toBeDefined();
  expect(getDadeCohortForCustomer('GAIN_MUSCLE', 34, 25, 'male').expectedTarget).toBeDefined();
  expect(getDadeCohortForCustomer('GAIN_MUSCLE', 0, 25, 'male')).toBe(DADE_GENERIC_COHORT);
});

test('for whom no cohort fits there is the generic one, and the log says so where one was due', () => {
  expect(getDadeCohortForCustomer('MOVE_BETTER', 70, 40, 'male')).toBe(DADE_GENERIC_COHORT);
  expect(getNormalDadeCohortForCustomer('GAIN_MUSCLE', 40, 'male')).toBe(DADE_GENERIC_COHORT);
  expect(warnings()).toEqual([]);

  expect(getDadeCohortForCustomer('LOSE_FAT', 25, 40, 'Male')).toBe(DADE_GENERIC_COHORT);
  expect(getNormalDadeCohortForCustomer('LOSE_FAT', 17, 'male')).toBe(DADE_GENERIC_COHORT);
  expect(warnings()).toHaveLength(2);
});

test('the normal range is what the body scan calls lean and healthy', () => {
  expect(getNormalDadeCohortForCustomer('LOSE_FAT', 34, 'female').metricRange).toEqual({
    from: 13,
    to: 29,
  });
  expect(getNormalDadeCohortForCustomer('LOSE_FAT', 61, 'male').metricRange).toEqual({
    from: 10,
    to: 25,
  });
});

test('what is expected grows from week to week up to the target', () => {
  const cohorts = Object.values(MODEL_DATA).flatMap(({ cohortData }) => cohortData);
  for (const { expectedTarget, expectedProgress } of cohorts) {
    for (const level of Object.values(EffortLevel)) {
      const weeks = expectedProgress?.[level] ?? [];
      const highest = weeks.map(({ max }) => max);
      expect(highest).toEqual(highest.toSorted((a, b) => a - b));
      expect(weeks.at(-1)).toEqual(expectedTarget?.[level]);
    }
  }
});
