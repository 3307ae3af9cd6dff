import type { ErrorRecord } from '#connectivity/sync-state';
import { createLogger, toError } from '#platform/utilities';

export const log = createLogger('SyncEffects');

/** Copies an error's fields, as they would be lost in the event log's JSON. */
export function toErrorRecord(thrown: unknown): ErrorRecord {
  const { name, message, stack } = toError(thrown);
  return { name, message, stack };
}
