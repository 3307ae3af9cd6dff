type Range = readonly [number, number];

/** From a value of the domain to its place in the range. A domain without length lies in the middle. */
export function createLinearScale(
  [first, last]: Range,
  [start, end]: Range,
): (value: number) => number {
  const length = last - first;
  return (value) => start + (end - start) * (length === 0 ? 0.5 : (value - first) / length);
}
