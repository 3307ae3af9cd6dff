import { expect, test } from 'vitest';

import {
  calculateYDomain,
  calculateYDomainTicks,
  getMinMaxForModelBasedTargets,
  getMinMaxForStaticTargets,
} from './chartValues';

test('the target lies above or below the start, or is the same for everybody', () => {
  expect(getMinMaxForModelBasedTargets('LOSE_FAT', 1, 3, 30)).toEqual([29, 27]);
  expect(getMinMaxForModelBasedTargets('GAIN_MUSCLE', 1, 3, 30)).toEqual([31, 33]);
  expect(() => getMinMaxForModelBasedTargets('NO_GOAL', 1, 3, 30)).toThrow('NO_GOAL');
  expect(getMinMaxForStaticTargets('MOVE_BETTER')).toEqual([80, 80]);
});

test.each([
  { ends: [29, 27], values: [27, 30], domain: [27, 30] },
  { ends: [60, 60], values: [60, 72], domain: [48, 72] },
  { ends: [80, 80], values: [65, 80], domain: [64, 96] },
  { ends: [80, 80], values: [80, 80], domain: [70, 90] },
] as const)('a target of $ends with values of $values is shown in $domain', (row) => {
  const [lowest, highest] = row.values;
  expect(calculateYDomain(row.ends, lowest, highest)).toEqual(row.domain);
});

test('five ticks divide the axis, also one without height', () => {
  expect(calculateYDomainTicks([64, 96])).toEqual([64, 72, 80, 88, 96]);
  expect(calculateYDomainTicks([25, 25])).toEqual([25, 25, 25, 25, 25]);
});
