/*
 * Checks the tick calculations with tables of values: first the three ticks of a vertical axis,
 * then ticks that keep the data's exact ends.
 */
import { expect, test } from 'vitest';

import {
  type Bounds,
  getSpacedTickValuesWithinDataRange,
  getSpacedVerticalTickValuesForDataRange,
} from '#ui/charts';

// For 31 and 35, the multiples 30 and 40 are one step apart, but two are needed. The gap below (1)
// is smaller than that above (5), so the axis grows down to 20.
test.each<[number[], boolean, Bounds | undefined, number[]]>([
  [[12, 47], true, undefined, [0, 30, 60]],
  [[], true, undefined, [0, 10, 20]],
  [[40], true, undefined, [0, 20, 40]],
  [[40], false, undefined, [30, 40, 50]],
  [[31, 39], false, undefined, [30, 40, 50]],
  [[31, 35], false, undefined, [20, 30, 40]],
  [[], false, [50, 80], [50, 70, 90]],
  [[45, 60], false, [50, 70], [30, 50, 70]],
  [[5], true, [20, 40], [0, 20, 40]],
  [[Number.NaN, 15, Infinity], true, undefined, [0, 10, 20]],
  [[-25], true, undefined, [0, 10, 20]],
])('the values %j (from zero: %s, range %j) get the ticks %j', (values, anchor, range, ticks) => {
  expect(getSpacedVerticalTickValuesForDataRange(values, 10, anchor, range)).toEqual(ticks);
});

// From 0 to 47, 47 / 5 / 4 rounds to 2 intervals, a step of 10. Extending adds 40, because 40 + 5
// still fits below 47.
test.each([
  [[0, 60], false, [0, 15, 30, 45, 60]],
  [[0, 47], false, [0, 10, 20, 30, 47]],
  [[0, 47], true, [0, 10, 20, 30, 40, 47]],
  [[0, 7], true, [0, 5, 7]],
  [[3, 6], true, [3, 6]],
  [[], true, [0, 0]],
])('within %j (extended: %s) the ticks are %j', (values, extend, ticks) => {
  expect(getSpacedTickValuesWithinDataRange(values, 5, 3, extend)).toEqual(ticks);
});
