import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { isAboveAgeThreshold, validateName } from '..';
import { birthDateOf } from './birthDate';

test.each([
  [undefined, 'BlankNameResult'],
  [' '.repeat(51), 'BlankNameResult'],
  ['a'.repeat(50), 'ValidNameResult'],
  [`${'a'.repeat(50)} `, 'TooLongResult'],
])('the name "%s" gives %s', (name, type) => {
  expect(validateName(name).type).toBe(type);
});

test.each([
  ['2012-06-13', true],
  ['2012-06-14', false],
  ['2040-01-01', false],
  ['no date', false],
])('half an hour into 13 June 2025, born on %s is old enough: %s', (day, isOldEnough) => {
  simulatedPhone.clock.set('2025-06-13T00:30');
  expect(isAboveAgeThreshold(DateTime.fromISO(day, { zone: 'utc' }))).toBe(isOldEnough);
});

test.each([{ birthMonth: 2 }, { birthMonth: 2, birthDay: 30 }])('%o is no birthday', (fields) => {
  expect(birthDateOf({ birthYear: 1990, ...fields })).toBeUndefined();
});
