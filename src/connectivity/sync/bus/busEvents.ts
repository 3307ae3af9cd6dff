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

/** Events that can be sent to the bus. */
export const UiSyncEventBusEventReceivable = {
  REGISTER_ACTOR: 'REGISTER_ACTOR',
  /** Reports a stage. Only the sync's effects send this. */
  REPORT_STAGE: 'REPORT_STAGE',
} as const;

/** Signals that the actors get, in this order. A sync that ends early leaves out some of them. */
export const UiSyncEventBusEventSignal = {
  PRECHECK_START_SIGNAL: 'PRECHECK_START_SIGNAL',
  ACCESSORY_SYNC_START_SIGNAL: 'ACCESSORY_SYNC_START_SIGNAL',
  /** This is sent even without a band, as other devices send their data to the cloud themselves. */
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
  /** The actor's name in the log. */
  id?: string;
  /** Called with each signal. Nobody waits for it, and failures are logged. */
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
