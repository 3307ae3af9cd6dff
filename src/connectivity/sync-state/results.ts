/** The beginning of the trace id of each sync that didn't talk to the band. */
export const SKIP_ACCESSORY_COMMUNICATION_SYNC_TRACE_ID = 'skip-accessory-communication';

export type DeviceSyncOutcome =
  | { type: 'Initiated' }
  | { type: 'UnsuccessfullyAttempted'; reason: string }
  | { type: 'IntentionallySkipped' };

export interface ErrorRecord {
  name: string;
  message: string;
  stack?: string;
}

/** The answer to a request for a band sync. After any success, the pages are updated. */
export type DeviceSyncResult =
  | { type: 'DeviceSyncSuccessResult'; traceId: string; outcome: DeviceSyncOutcome }
  | { type: 'DeviceSyncFailureResult'; reason: string | ErrorRecord };

/** The result of the domains' update. */
export type UISyncResult =
  | { type: 'Success'; traceId: string }
  | { type: 'Failure'; traceId: string; isOffline?: boolean };

export const getTraceId = (result: UISyncResult): string => result.traceId;
