import { createLogger, describeError } from '#platform/utilities';

export const TAG = 'BluetoothConnectivity';

export const log = createLogger(TAG);

/**
 * Runs a step and logs its failure, as nobody waits for a listener, and the next step should still
 * run.
 */
export async function logFailureOf(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(`${name} error: ${describeError(error)}`);
  }
}
