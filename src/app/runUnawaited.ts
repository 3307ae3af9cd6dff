import { describeError, Log } from '#platform/utilities';

/** Starts a step at once, and logs its failure. */
export async function runLogged(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    Log.error('App', `${name} failed: ${describeError(error)}`);
  }
}

/** Starts a step for which nobody waits, and logs its failure. */
export function runUnawaited(name: string, step: () => unknown): void {
  void runLogged(name, step);
}
