import type { PfpAdherenceRecord } from './store';

/** Those of the plan's current week, in order: none until this domain is built. */
export function getAdherenceRecordsForCurrentWeek(
  _records: readonly PfpAdherenceRecord[],
): PfpAdherenceRecord[] {
  return [];
}
