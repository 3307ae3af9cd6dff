import { describeError, Log } from '#platform/utilities';

/** Starts the step at once. Its failure ends in the log. */
export async function runLogged(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    Log.error('App', `${name} failed: ${describeError(error)}`);
  }
}

/** The same for a step that nobody waits for. */
export function runUnawaited(name: string, step: () => unknown): void {
  void runLogged(name, step);
}
