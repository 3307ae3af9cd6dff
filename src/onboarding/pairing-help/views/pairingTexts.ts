import { getString } from '../strings';

export type PairingConnectStatus =
  | 'UNCONNECTED'
  | 'CONNECTING'
  | 'VALIDATING'
  | 'CONNECTED'
  | 'SESSION_FAILED'
  | 'LINK_FAILED';

/** Why an attempt has failed. Each reason has its own message. */
export type PairingFailure =
  | 'notFound'
  | 'notChosen'
  | 'notBonded'
  | 'notConfirmed'
  | 'notConnected'
  | 'notLinked'
  | 'notStored'
  | 'needsReset';

const PROMPTS = {
  UNCONNECTED: 'oobe_pairing_status_searching',
  CONNECTING: 'oobe_pairing_status_connecting',
  VALIDATING: 'oobe_pairing_status_validating',
  CONNECTED: 'oobe_pairing_finish',
  SESSION_FAILED: 'oobe_pairing_status_stopped',
  LINK_FAILED: 'oobe_pairing_status_retrying',
} as const;

export function getPairingStatusPrompt(status: PairingConnectStatus): string {
  return getString(PROMPTS[status]);
}

export function describeFailure(
  failure: PairingFailure,
  substitution: { two_word_device_name: string },
): string {
  return getString(`oobe_pairing_failure_${failure}`, substitution);
}
