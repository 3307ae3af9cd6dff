/*
 * Checks that enum members keep their names as values, and that profile texts translate only on an
 * exact match.
 */
import { expect, expectTypeOf, test } from 'vitest';

import {
  Ethnicity,
  Gender,
  Sex,
  translateGenderToSex,
  translateToGraphQlEthnicity,
  Unit,
} from '../index';

test('a member travels as its name', () => {
  expect(JSON.stringify({ unit: Unit.Counts_Minute })).toBe('{"unit":"Counts_Minute"}');
});

test('a gender is no sex until it is translated', () => {
  // Both have equal values at runtime, so only the type check can tell them apart.
  expectTypeOf<Gender>().not.toExtend<Sex>();
  expect(translateGenderToSex(Gender.Female)).toBe(Sex.Female);
});

// "constructor" would be found by a property lookup on a plain object.
test.each([
  ['Male', Sex.Male, undefined],
  ['Other', undefined, Ethnicity.Other],
  ['male', undefined, undefined],
  ['', undefined, undefined],
  ['constructor', undefined, undefined],
  [null, null, null],
  [undefined, null, null],
])('the profile text %j is the sex %s and the ethnicity %s', (text, sex, ethnicity) => {
  expect(translateGenderToSex(text)).toBe(sex);
  expect(translateToGraphQlEthnicity(text)).toBe(ethnicity);
});
