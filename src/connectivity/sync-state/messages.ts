// The messages that the sync machine understands. Times are epoch milliseconds.

import type { StoredAccessoryStatus } from '#core/store';
import type { DataPipelineEvent, UploadedDeviceSync } from '#native';

import type { DeviceSyncResult, ErrorRecord, UISyncResult } from './results';

/**
 * The start-up reports only the first two of these.
 */
export type AppVisibility = 'foreground' | 'background' | 'unknown';
/**
 * 'unknown' is reported when the band's status couldn't be read or took too long. It differs from
 * 'Undefined', which the start-up reports when no band is stored.
 */
export type DeviceConnectionStatus = StoredAccessoryStatus | 'unknown';

/** The latest event of each trace in the phone's data pipeline. */
export type DataPipelineState = ReadonlyMap<string, DataPipelineEvent>;

/**
 * Makes a message creator. The type parameter keeps the literal type of `type`, which lets a
 * switch narrow the union at the end of this module. For example, `nextSyncMessage(5000)` gives `{
 * type: 'NextSyncMessage', timestamp: 5000 }`.
 */
function stampedAs<Type extends string>(type: Type) {
  return (timestamp: number) => ({ type, timestamp });
}

// Each of these messages starts a sync, unless one is running.
export const appForegroundedMessage = stampedAs('AppForegroundedMessage');
export const pullToRefreshMessage = stampedAs('PullToRefreshMessage');
export const workoutCompletedMessage = stampedAs('WorkoutCompletedMessage');
export const liveWorkoutOngoingMessage = stampedAs('LiveWorkoutOngoingMessage');
/** Says that the band has connected. */
export const connectionMessage = stampedAs('ConnectionMessage');
/** Says that the pause after the last sync is over. */
export const nextSyncMessage = stampedAs('NextSyncMessage');

export const appBackgroundedMessage = stampedAs('AppBackgroundedMessage');

export const deviceConnectionMessage = (status: DeviceConnectionStatus) =>
  ({ type: 'DeviceConnectionMessage', status }) as const;

export const noOpMessage = { type: 'NoOpMessage' } as const;

// The following messages come from the machine's own start-up and effects.
export const requestInitializeMessage = { type: 'RequestInitializeMessage' } as const;

/**
 * Brings everything that was gathered at start-up in one message. The last two values are
 * undefined if no upload or no sync time is known.
 */
export const initializeMessage = (
  dataPipelineState: DataPipelineState,
  visibility: AppVisibility,
  connectionStatus: DeviceConnectionStatus,
  lastUploadedDeviceSync: UploadedDeviceSync | undefined,
  lastSyncTimestamp: number | undefined,
) =>
  ({
    type: 'InitializeMessage',
    dataPipelineState,
    visibility,
    connectionStatus,
    lastUploadedDeviceSync,
    lastSyncTimestamp,
  }) as const;

/**
 * Takes the place of `InitializeMessage` when gathering the state fails or exceeds its limit, so
 * the start-up is answered either way.
 */
export const initializationFailureMessage = (error: ErrorRecord) =>
  ({ type: 'InitializationFailureMessage', error }) as const;

/**
 * Sent before the band is asked. The result carries the same `requestTime`, which is how an answer
 * is matched to its request.
 */
export const deviceSyncRequestMessage = (requestTime: number) =>
  ({ type: 'DeviceSyncRequestMessage', requestTime }) as const;

/**
 * Answers a request to the band. `requestTime` identifies the request. Without it, it's the present
 * one.
 */
export const deviceSyncResultMessage = (result: DeviceSyncResult, requestTime?: number) =>
  ({ type: 'DeviceSyncResultMessage', result, requestTime }) as const;

export const nativeDPMessage = (value: DataPipelineEvent, timestamp: number) =>
  ({ type: 'NativeDPMessage', value, timestamp }) as const;

/**
 * Sent when the time limit for a trace runs out before it's set again, replaced by that of the
 * next step, or cleared.
 */
export const nativeDPTimeoutMessage = (traceId: string, timestamp: number) =>
  ({ type: 'NativeDpTimeoutMessage', traceId, timestamp }) as const;

/**
 * The `type` differs from the creator's name, so handlers must match
 * 'DeviceSyncUploadSuccessMessage'.
 */
export const mostRecentUploadedDeviceSyncUpdateMessage = (result: UploadedDeviceSync) =>
  ({ type: 'DeviceSyncUploadSuccessMessage', result }) as const;

/**
 * Announces the update of the pages. The listeners start only after the promise of this send has
 * resolved.
 */
export const uiSyncRequestMessage = (traceId: string) =>
  ({ type: 'UISyncRequestMessage', traceId }) as const;

export const uiSyncUpdateMessage = (result: UISyncResult, timestamp: number) =>
  ({ type: 'UISyncUpdateMessage', result, timestamp }) as const;

/**
 * 'Failure' also covers a refresh that exceeded its limit.
 */
export const refreshFeatureTreatmentsResultMessage = (result: 'Success' | 'Failure') =>
  ({ type: 'RefreshFeatureTreatmentsCompleteMessage', result }) as const;

/**
 * Derived from the creators, so their fields are declared once. A new creator must be added to
 * this list to be accepted as a message. The two constants stand outside `ReturnType`, as they are
 * objects and not functions.
 */
export type UISyncMessage =
  | typeof noOpMessage
  | typeof requestInitializeMessage
  | ReturnType<
      | typeof appForegroundedMessage
      | typeof pullToRefreshMessage
      | typeof workoutCompletedMessage
      | typeof liveWorkoutOngoingMessage
      | typeof connectionMessage
      | typeof nextSyncMessage
      | typeof appBackgroundedMessage
      | typeof deviceConnectionMessage
      | typeof initializeMessage
      | typeof initializationFailureMessage
      | typeof deviceSyncRequestMessage
      | typeof deviceSyncResultMessage
      | typeof nativeDPMessage
      | typeof nativeDPTimeoutMessage
      | typeof mostRecentUploadedDeviceSyncUpdateMessage
      | typeof uiSyncRequestMessage
      | typeof uiSyncUpdateMessage
      | typeof refreshFeatureTreatmentsResultMessage
    >;
