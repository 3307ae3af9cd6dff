import { CLOUD_LAB_TAG } from '#platform/signed-requests';
import { createLogger, describeError } from '#platform/utilities';

export const log = createLogger(CLOUD_LAB_TAG);
export const storageLog = createLogger('LabLog-AsyncStoreLoader');

/** Logs the failure of a load that nobody waits for. `what` says what then stays as it is. */
export function withoutWaiting(what: string, load: Promise<unknown>): void {
  load.catch((error: unknown) => log.error(`${what}: ${describeError(error)}`));
}
