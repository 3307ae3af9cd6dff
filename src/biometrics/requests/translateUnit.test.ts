import { expect, test } from 'vitest';

import { translateUnit } from './index';

test.each([
  ['Duration_Milliseconds', 'Duration_Milliseconds'],
  ['Temperature_Celsius', null],
  [null, null],
] as const)('%s is shown as %s', (unit, shown) => {
  expect(translateUnit(unit)).toBe(shown);
});
