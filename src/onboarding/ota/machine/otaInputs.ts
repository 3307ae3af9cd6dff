// The meaning of the band's reports and of the time in each state. States that aren't listed ignore
// them.

import type { FirmwareUpdateState } from '#native';

import type { OtaEvent, OtaState } from './otaTransitions';

/**
 * A state without an entry gives undefined, and the callers then send nothing.
 */
type EventByState = Partial<Record<OtaState, OtaEvent>>;

/**
 * InProgress moves a download on to the transfer. Repeated reports find no entry under
 * otaTransmitting and change nothing.
 */
export const ON_UPDATE_STATUS: Record<FirmwareUpdateState, EventByState> = {
  Idle: {},
  Unknown: {},
  InProgress: { otaDownloading: 'onStartTransmission' },
  Completed: { otaTransmitting: 'onTransmissionCompleted' },
  CompletedWithError: {
    otaDownloading: 'onErrorDownloading',
    otaTransmitting: 'onTransmissionCompletedWithError',
  },
};

export const DISCONNECTIONS = new Set(['Disconnected', 'Failed', 'Released', 'Disposed']);

export const ON_DISCONNECTION: EventByState = {
  otaTransmitting: 'onTransmissionCompletedWithError',
  otaTransmissionCompletedState: 'onDisconnectAfterTransmissionCompleted',
};

/**
 * otaBatteryTooLowState has no entry, so waiting for the charger never ends a hop. Each event must
 * be allowed from its state in the transition table, or the machine logs a failure and stays where
 * it is.
 */
export const ON_OVERRUN: EventByState = {
  otaUnknown: 'onErrorCheckingUpdate',
  otaRequired: 'onErrorStartOta',
  otaDownloading: 'onErrorDownloading',
  otaTransmitting: 'onTransmissionCompletedWithError',
  otaTransmissionCompletedState: 'onErrorDisconnecting',
  otaWaitingReconnectionAfterTransmissionCompleted: 'onErrorReconnecting',
};
