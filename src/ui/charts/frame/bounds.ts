import { isFigure } from '#ui/numbers';

/** The smallest and the largest value. */
export type Bounds = readonly [number, number];

/**
 * The bounds of those values that are numbers. This uses a loop, because a day has more seconds
 * than a call may have arguments.
 */
export function boundsOf(values: readonly (number | null | undefined)[]): Bounds | undefined {
  let min = Infinity;
  let max = -Infinity;
  for (const value of values) {
    if (!isFigure(value)) continue;
    min = Math.min(min, value);
    max = Math.max(max, value);
  }
  return min <= max ? [min, max] : undefined;
}

export function clamp(value: number, [min, max]: Bounds): number {
  return Math.min(max, Math.max(min, value));
}
