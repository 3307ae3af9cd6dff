/*
 * Pins down the arithmetic behind the histograms: rounding to whole percentages, adding up
 * sessions and scaling bars.
 */
import { expect, test } from 'vitest';

import { sessionWith } from '../../data/records/records.fixtures';
import { calculateBarWidth, getFlooredPercent } from './histogramRows';
import { getPEBinPercentagesFromBins, getPEBinPercentagesFromSessions } from './percentages';

// For 1, 1, 1, 1, 2, rounding down gives 16 four times and 33, which is 97, so the first three of
// the tied shares get the missing 3. For 1000 and four ones, the large share first reaches 100 and
// then gives 1 to each of the others, which leaves 96.
test.each([
  [
    [0, 0, 0, 0, 0],
    [0, 0, 0, 0, 0],
  ],
  [
    [2, 1, 0, 0, 0],
    [67, 33, 0, 0, 0],
  ],
  [
    [1, 1, 1, 1, 2],
    [17, 17, 17, 16, 33],
  ],
  [
    [1000, 1, 1, 1, 1],
    [96, 1, 1, 1, 1],
  ],
  [
    [7, 0, 0, 0, 993],
    [1, 0, 0, 0, 99],
  ],
])('so much speech as %j makes %j percent', (counts, percentages) => {
  // Integer keys are listed in ascending order, so each position in the array is its bin.
  expect(Object.values(getPEBinPercentagesFromBins(counts))).toEqual(percentages);
});

// The counts 1 and 3 make 25 and 75 percent. The nines are skipped because of `isEmpty`, and a
// missing bin counts as 0.
test('adds up the speech of several conversations, without the empty ones', () => {
  const sessions = [
    sessionWith({ peBinDistribution: [1, 0, 0, 0, 0], isEmpty: false }),
    sessionWith({ peBinDistribution: [0, 0, 0, 0, 3], isEmpty: false }),
    sessionWith({ peBinDistribution: [9, 9, 9, 9, 9], isEmpty: true }),
    sessionWith({ peBinDistribution: [], isEmpty: false }),
  ];
  expect(getPEBinPercentagesFromSessions(sessions)).toEqual({ 0: 25, 1: 0, 2: 0, 3: 0, 4: 75 });
});

test('a bar is as long as its share, and never too small to be seen', () => {
  expect(calculateBarWidth(30, 60, 'WITHOUT_NEUTRAL')).toBe(53);
  expect(calculateBarWidth(30, 60, 'WITH_NEUTRAL')).toBe(30);
  expect([0, 0.3, 2.5].map((percent) => getFlooredPercent(percent, 1))).toEqual([0, 1, 3]);
});
