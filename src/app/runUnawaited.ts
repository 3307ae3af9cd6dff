import { describeError, Log } from '#platform/utilities';

/** Starts the step at once. Nobody waits for it, and its failure ends in the log. */
export function runUnawaited(name: string, step: () => unknown): void {
  new Promise((resolve) => resolve(step())).catch((error: unknown) =>
    Log.error('App', `${name} failed: ${describeError(error)}`),
  );
}
