/*
 * Defines the states and events of an update in one table, from which the event type and the
 * machine's transitions are derived. A hop runs from otaUnknown through the transfer and the
 * restart back to otaUnknown, where the next check ends the update or begins another hop. No event
 * leads out of otaNothingToDo.
 */
import type { StateMachineTransition } from '#platform/utilities';

/**
 * A hop is one update: check, start, transfer and restart. If a band is far behind, it needs
 * several.
 */
const HOP_STATES = [
  'otaUnknown',
  'otaRequired',
  'otaDownloading',
  'otaTransmitting',
  'otaTransmissionCompletedState',
  'otaWaitingReconnectionAfterTransmissionCompleted',
] as const;

/**
 * These are also the sources of onRetry, so a state added here counts as an error and can be
 * retried without a further change to the table.
 */
const ERROR_STATES = [
  'otaErrorCheckingUpdateAvailabilityState',
  'otaErrorStartDownloadingState',
  'otaDownloadingError',
  'otaTransmissionCompletedWithError',
  'otaErrorDisconnecting',
  'otaErrorReconnecting',
  'otaIllegalState',
] as const;

/**
 * The three states named directly are neither steps of a hop nor errors, so both checks below
 * return false for them.
 */
export type OtaState =
  | 'otaStateMachineCreatedState'
  | (typeof HOP_STATES)[number]
  | 'otaBatteryTooLowState'
  | 'otaNothingToDo'
  | (typeof ERROR_STATES)[number];

export const isHopState = (state: OtaState) => HOP_STATES.some((one) => one === state);
export const isOtaErrorState = (state: OtaState) => ERROR_STATES.some((one) => one === state);

const REBOOTING = 'otaWaitingReconnectionAfterTransmissionCompleted';

/** Each event with the states in which it's allowed, and the state to which it leads. */
const TABLE = [
  ['onStartUsingStateMachine', ['otaStateMachineCreatedState'], 'otaUnknown'],

  ['onVersionAllowed', ['otaUnknown'], 'otaNothingToDo'],
  ['onVersionNotAllowed', ['otaUnknown'], 'otaRequired'],
  ['onVersionUnchanged', ['otaUnknown'], 'otaIllegalState'],
  ['onErrorCheckingUpdate', ['otaUnknown'], 'otaErrorCheckingUpdateAvailabilityState'],

  ['onStartOta', ['otaRequired'], 'otaDownloading'],
  ['onErrorStartOta', ['otaRequired'], 'otaErrorStartDownloadingState'],
  ['onBatteryTooLow', ['otaRequired'], 'otaBatteryTooLowState'],
  ['onRetryCheckingBattery', ['otaBatteryTooLowState'], 'otaRequired'],
  ['onRetryCheckingVersion', ['otaUnknown', 'otaRequired', 'otaBatteryTooLowState'], 'otaUnknown'],

  ['onStartTransmission', ['otaDownloading'], 'otaTransmitting'],
  ['onErrorDownloading', ['otaDownloading'], 'otaDownloadingError'],
  ['onTransmissionCompleted', ['otaTransmitting'], 'otaTransmissionCompletedState'],
  ['onTransmissionCompletedWithError', ['otaTransmitting'], 'otaTransmissionCompletedWithError'],

  ['onDisconnectAfterTransmissionCompleted', ['otaTransmissionCompletedState'], REBOOTING],
  ['onErrorDisconnecting', ['otaTransmissionCompletedState'], 'otaErrorDisconnecting'],
  ['onOtaDone', [REBOOTING], 'otaUnknown'],
  ['onErrorReconnecting', [REBOOTING], 'otaErrorReconnecting'],

  // The band already has the new firmware, but the events on the way were missed.
  [
    'onOtaFoundDone',
    ['otaDownloading', 'otaTransmitting', 'otaTransmissionCompletedState'],
    'otaUnknown',
  ],
  ['onRetry', ERROR_STATES, 'otaUnknown'],
] as const satisfies [string, readonly OtaState[], OtaState][];

export type OtaEvent = (typeof TABLE)[number][0];

/**
 * Gives one transition for each source state. For example, onRetryCheckingVersion becomes three,
 * all leading to otaUnknown.
 */
export const otaTransitions = TABLE.flatMap(([name, sources, to]) =>
  sources.map((from): StateMachineTransition<OtaState, OtaEvent> => ({ name, from, to })),
);

/**
 * Tells whether an event is allowed in a state, without sending it. In otaDownloading, onOtaDone
 * gives false and onOtaFoundDone gives true, so catching up compares firmware versions there
 * before it completes the hop.
 */
export function leadsOn(event: OtaEvent, state: OtaState): boolean {
  return otaTransitions.some(({ name, from }) => name === event && from === state);
}
