/*
 * Checks at two screen widths that the grid has whole columns and fills the screen exactly.
 */
import { expect, test } from 'vitest';

import { calculateColumns } from './calculateColumns';

// At 360, six columns of 38 and five gutters of 16 make 308. With margins of 24 and 28, that is
// 360 again.
test.each([
  [360, { rightMargin: 28, majorColumnWidth: 38, oneColWidth: 54, sixColWidth: 308 }],
  [411, { rightMargin: 25, majorColumnWidth: 47, oneColWidth: 63, sixColWidth: 362 }],
])('a screen %i wide has six whole columns', (width, expected) => {
  const grid = calculateColumns(width);
  expect(grid).toMatchObject(expected);
  expect(grid.leftMargin + grid.sixColWidth + grid.rightMargin).toBe(width);
});
