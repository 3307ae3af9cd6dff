import { enumOf } from '#platform/utilities';

export const InterruptType = enumOf([
  'PERSON_OUT_OF_FRAME',
  'INSUFFICIENT_NETWORK',
  'BANNER_INTERRUPT',
  'PAUSE',
  'PAUSE_ON_TAP',
  'NOT_INTERRUPTED',
]);
export type InterruptType = keyof typeof InterruptType;

export const CallState = enumOf([
  'CallDisconnected',
  'CallDialing',
  'CallIncoming',
  'CallConnected',
  'NoCall',
]);
export type CallState = keyof typeof CallState;

export const AudioInterruptsState = enumOf([
  'NoAudioInterrupt',
  'AudioInterruptInProgress',
  'AudioInterruptEnded',
]);
export type AudioInterruptsState = keyof typeof AudioInterruptsState;

/** The state of the models that find a person and count repetitions. */
export const OrchestratorState = enumOf(['STARTING', 'ACTIVE', 'STOPPING', 'NOT_ACTIVE']);
export type OrchestratorState = keyof typeof OrchestratorState;

export const PermissionStatus = enumOf(['granted', 'denied', 'blocked']);
export type PermissionStatus = keyof typeof PermissionStatus;

export const AssetType = {
  /** The space is part of the stored value. */
  IMAGE: 'IMAGE ',
  VIDEO: 'VIDEO',
  SOUND: 'SOUND',
} as const;
export type AssetType = (typeof AssetType)[keyof typeof AssetType];
