/**
 * Whether less than the duration has passed since that time. False for a time in the future.
 * Otherwise, after a clock was set back, this would stay true until it reaches that time again.
 */
export function isYoungerThan(epochMs: number, durationMs: number): boolean {
  const age = Date.now() - epochMs;
  return age >= 0 && age < durationMs;
}
