/**
 * Resolves after the duration, and can't be canceled once started.
 */
export function sleep(durationMs: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, durationMs));
}
