import type { ErrorRecord } from '#connectivity/sync-state';
import { createLogger, toError } from '#platform/utilities';

export const log = createLogger('SyncEffects');

/** An error's own fields don't survive the JSON of the event log. */
export function toErrorRecord(thrown: unknown): ErrorRecord {
  const { name, message, stack } = toError(thrown);
  return { name, message, stack };
}
