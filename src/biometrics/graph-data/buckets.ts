import { range } from '#platform/utilities';

import type { GraphPoint } from './GraphData';

/**
 * Gives one point for each x from `first` to `last`. If two have the same x, the later one counts.
 * Points outside the range drop out.
 */
export function fillBuckets(
  first: number,
  last: number,
  points: readonly GraphPoint[],
): GraphPoint[] {
  const values = new Map(points.map(({ x, y }) => [x, y]));
  return range(first, last + 1).map((x) => ({ x, y: values.get(x) ?? null }));
}

export const isFigure = (value: number | null | undefined): value is number =>
  Number.isFinite(value);
