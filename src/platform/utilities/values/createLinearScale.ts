type Range = readonly [number, number];

/**
 * Converts values of the domain to places in the range. If the domain has no length, the place is
 * in the middle.
 */
export function createLinearScale(
  [first, last]: Range,
  [start, end]: Range,
): (value: number) => number {
  const length = last - first;
  return (value) => start + (end - start) * (length === 0 ? 0.5 : (value - first) / length);
}
