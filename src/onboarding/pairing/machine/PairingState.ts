import type { Accessory } from '#connectivity/accessory';
import type { KeyAvailabilityState } from '#native';
import type { PairingConnectStatus, PairingFailure } from '#onboarding/pairing-help';

export type Phase =
  /** The page hasn't started, or is gone. */
  | 'idle'
  /** Scanning is paused, as the page isn't visible. */
  | 'paused'
  | 'scanning'
  | 'bonding'
  /** The phone and the band are exchanging their keys. */
  | 'connecting'
  | 'linking'
  // The second attempt for a session that had keys, or for a link. There's only one.
  | 'rebonding'
  | 'reconnecting'
  | 'relinking'
  /** The linked band is being stored and checked. */
  | 'checking'
  | 'paired'
  | 'failed'
  /** The help wizard is open, and nothing else happens. */
  | 'helping';

export interface PairingState {
  phase: Phase;
  /** The attempt's number, by which late answers to earlier attempts are recognized. */
  attempt: number;
  /** Whether another page covers this one. */
  isCovered: boolean;
  /** Whether the reset instructions have to show before the next scan. */
  requiresReset: boolean;

  /** The bands in the order in which they were first found. */
  availableAccessories: readonly Accessory[];
  shouldShowAccessories: boolean;
  /** The chosen band. Undefined while the person chooses it in iOS's own list. */
  accessoryToConnect?: Accessory;
  keyAvailabilityState: KeyAvailabilityState;
  userConfirmationRequired: boolean;
  showHelpBottomSheet: boolean;
  /** Why the attempt has failed. It's only set in "failed". */
  failure?: PairingFailure;
}

export const NEW_ATTEMPT = {
  availableAccessories: [],
  shouldShowAccessories: false,
  accessoryToConnect: undefined,
  keyAvailabilityState: 'KeyNecessityUnknown',
  userConfirmationRequired: false,
  showHelpBottomSheet: false,
  failure: undefined,
} as const;

export const INITIAL_STATE: PairingState = {
  ...NEW_ATTEMPT,
  phase: 'idle',
  attempt: 0,
  isCovered: false,
  requiresReset: false,
};

const STATUS_OF_FAILURE: Record<PairingFailure, PairingConnectStatus> = {
  notFound: 'UNCONNECTED',
  notChosen: 'UNCONNECTED',
  notBonded: 'UNCONNECTED',
  notConfirmed: 'SESSION_FAILED',
  notConnected: 'SESSION_FAILED',
  notLinked: 'LINK_FAILED',
  notStored: 'LINK_FAILED',
  needsReset: 'LINK_FAILED',
};

const STATUS_OF_PHASE: Partial<Record<Phase, PairingConnectStatus>> = {
  bonding: 'CONNECTING',
  connecting: 'CONNECTING',
  rebonding: 'CONNECTING',
  reconnecting: 'CONNECTING',
  linking: 'VALIDATING',
  checking: 'VALIDATING',
  relinking: 'LINK_FAILED',
  paired: 'CONNECTED',
};

export function getConnectStatus({
  phase,
  failure,
  accessoryToConnect,
}: PairingState): PairingConnectStatus {
  if (failure) return STATUS_OF_FAILURE[failure];
  return (accessoryToConnect && STATUS_OF_PHASE[phase]) ?? 'UNCONNECTED';
}
