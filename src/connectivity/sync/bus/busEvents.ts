import type { SyncEnding } from '../machine/effects';
import type { SyncCause } from '../machine/SyncState';

export const UiSyncEventBusState = {
  READY: 'READY',
  WAITING_FOR_PRECHECK: 'WAITING_FOR_PRECHECK',
  WAITING_FOR_ACCESSORY_SYNC: 'WAITING_FOR_ACCESSORY_SYNC',
  WAITING_FOR_DATA_PROPAGATION: 'WAITING_FOR_DATA_PROPAGATION',
  WAITING_FOR_FINALIZE_SYNC: 'WAITING_FOR_FINALIZE_SYNC',
} as const;
export type UiSyncEventBusState = keyof typeof UiSyncEventBusState;

/** What the bus is sent. */
export const UiSyncEventBusEventReceivable = {
  REGISTER_ACTOR: 'REGISTER_ACTOR',
  /** For the sync's effects alone. */
  REPORT_STAGE: 'REPORT_STAGE',
} as const;

/** What its actors are sent, in this order. A sync that ends early leaves stages out. */
export const UiSyncEventBusEventSignal = {
  PRECHECK_START_SIGNAL: 'PRECHECK_START_SIGNAL',
  ACCESSORY_SYNC_START_SIGNAL: 'ACCESSORY_SYNC_START_SIGNAL',
  /** Also without a band: other devices bring their data to the cloud by themselves. */
  DATA_PROPAGATION_START_SIGNAL: 'DATA_PROPAGATION_START_SIGNAL',
  FINALIZE_SYNC_START_SIGNAL: 'FINALIZE_SYNC_START_SIGNAL',
  SYNC_END_SIGNAL: 'SYNC_END_SIGNAL',
} as const;

export type UiSyncSignal =
  | { type: 'PRECHECK_START_SIGNAL'; payload: { syncStartReason: SyncCause } }
  | { type: 'ACCESSORY_SYNC_START_SIGNAL' }
  | { type: 'DATA_PROPAGATION_START_SIGNAL'; payload: { hasMissedBand: boolean } }
  | { type: 'FINALIZE_SYNC_START_SIGNAL' }
  | { type: 'SYNC_END_SIGNAL'; payload: { ending: SyncEnding } };

export interface UiSyncActor {
  /** Its name in the log. */
  id?: string;
  /** Nobody waits for it. A failure is logged. */
  send: (signal: UiSyncSignal) => unknown;
}

export type UiSyncEventBusEvent =
  | { type: 'REGISTER_ACTOR'; payload: { actorRef: UiSyncActor } }
  | { type: 'REPORT_STAGE'; payload: UiSyncSignal };

export const STATE_AFTER: Record<UiSyncSignal['type'], UiSyncEventBusState> = {
  PRECHECK_START_SIGNAL: 'WAITING_FOR_PRECHECK',
  ACCESSORY_SYNC_START_SIGNAL: 'WAITING_FOR_ACCESSORY_SYNC',
  DATA_PROPAGATION_START_SIGNAL: 'WAITING_FOR_DATA_PROPAGATION',
  FINALIZE_SYNC_START_SIGNAL: 'WAITING_FOR_FINALIZE_SYNC',
  SYNC_END_SIGNAL: 'READY',
};
