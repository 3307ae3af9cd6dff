import { SCORE_RANGE_NAMES, SCORE_RANGE_TABLE } from '../../../../views/scores';

/**
 * The shares of the chart's width. Otherwise the lowest range would leave no room for the others.
 */
export const RANGE_SHARES = [2, 1, 1, 1, 1];
const ALL_SHARES = 6;

/** Half the indicator's width, in percent of the chart's. */
const HALF = 2;

/** Gives where the indicator of a score begins, in percent of the chart's width. */
export function placeIndicator(score: number): number {
  const index = SCORE_RANGE_NAMES.findIndex((name) => score <= SCORE_RANGE_TABLE[name].MAX);
  const name = SCORE_RANGE_NAMES[index];
  if (!name) return 0;

  const before = SCORE_RANGE_NAMES[index - 1];
  const lastBefore = before ? SCORE_RANGE_TABLE[before].MAX : -1;
  const scoreInRange = score - Math.max(0, lastBefore);
  const shareOfRange = scoreInRange / (SCORE_RANGE_TABLE[name].MAX - lastBefore);

  const start = RANGE_SHARES.slice(0, index).reduce((sum, share) => sum + share, 0);
  const place = (100 * (start + (RANGE_SHARES[index] ?? 0) * shareOfRange)) / ALL_SHARES;
  // At the left edge, the indicator would leave the chart.
  return place < HALF ? place : place - HALF;
}
