/*
 * Checks that `filterMap` keeps other falsy results, and that `range` is empty when its end isn't
 * above its start.
 */
import { expect, test } from 'vitest';

import { filterMap, range } from './lists';

test('`filterMap` drops what is null or absent, and nothing else that is falsy', () => {
  expect(filterMap([0, null, '', undefined, false], (value) => value)).toEqual([0, '', false]);
});

test.each([
  [2, 5, [2, 3, 4]],
  [5, 5, []],
  [5, 2, []],
])('the range from %i to %i is %j', (start, end, expected) => {
  expect(range(start, end)).toEqual(expected);
});
