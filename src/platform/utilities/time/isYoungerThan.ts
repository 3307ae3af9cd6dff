/**
 * Whether less than the duration has passed since that time. One in the future isn't young: a
 * clock that was set back would otherwise hold things up until it has got there again.
 */
export function isYoungerThan(epochMs: number, durationMs: number): boolean {
  const age = Date.now() - epochMs;
  return age >= 0 && age < durationMs;
}
