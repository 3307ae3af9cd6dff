import { createLogger, describeError } from '#platform/utilities';

export const TAG = 'BluetoothConnectivity';

export const log = createLogger(TAG);

/** Never rejects: nobody waits for a listener, and one step's failure must not stop the next. */
export async function logFailureOf(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(`${name} error: ${describeError(error)}`);
  }
}
