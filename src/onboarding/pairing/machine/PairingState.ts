import type { Accessory } from '#connectivity/accessory';
import type { KeyAvailabilityState } from '#native';
import type { PairingConnectStatus, PairingFailure } from '#onboarding/pairing-help';

export type Phase =
  /** The page hasn't begun, or is gone. */
  | 'idle'
  /** It would scan, but isn't seen. */
  | 'paused'
  | 'scanning'
  | 'bonding'
  /** Until phone and band have their keys. */
  | 'connecting'
  | 'linking'
  // The one second try of a session that had keys, and of a link.
  | 'rebonding'
  | 'reconnecting'
  | 'relinking'
  /** The linked band is stored and examined. */
  | 'checking'
  | 'paired'
  | 'failed'
  /** The wizard is open, and nothing else goes on. */
  | 'helping';

export interface PairingState {
  phase: Phase;
  /** Counts the attempts, so that a late answer to an earlier one can be told apart. */
  attempt: number;
  /** Another page lies over this one. */
  isCovered: boolean;
  /** The reset instructions are due before the next scan. */
  requiresReset: boolean;

  /** In the order in which they were first found. */
  availableAccessories: readonly Accessory[];
  shouldShowAccessories: boolean;
  /** None while iOS lets the person choose. */
  accessoryToConnect?: Accessory;
  keyAvailabilityState: KeyAvailabilityState;
  userConfirmationRequired: boolean;
  showHelpBottomSheet: boolean;
  /** Only in "failed". */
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
