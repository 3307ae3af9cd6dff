// The changes that several rows of the table share.

import type { Accessory } from '#connectivity/accessory';
import type { PairingFailure } from '#onboarding/pairing-help';

import { NEW_ATTEMPT, type PairingState, type Phase } from './PairingState';
import type { Change, Effect, Milestone, Phone } from './vocabulary';

export const NOTHING: Change = {};

export const run = (...effects: Effect[]): Change => ({ effects });
export const report = (milestone: Milestone) => run({ type: 'report', milestone });
export const enter = (phase: Phase): Change => ({ set: { phase } });

/** One after the other. */
export function all(...changes: Change[]): Change {
  return {
    set: changes.reduce<Change['set']>((set, change) => ({ ...set, ...change.set }), {}),
    effects: changes.flatMap((change) => change.effects ?? []),
  };
}

type BandEffect = 'link' | 'disconnect' | 'findConnection' | 'executePostLinkActions';

function withBand({ accessoryToConnect: band }: PairingState, type: BandEffect): Change {
  return band ? run({ type, band }) : NOTHING;
}

/** Ends the attempt and lets go of its band, which wouldn't offer itself again while it's held. */
export function abandon(state: PairingState, phase: Phase): Change {
  return all(
    { set: { ...NEW_ATTEMPT, phase, attempt: state.attempt + 1 } },
    withBand(state, 'disconnect'),
    state.accessoryToConnect ? run({ type: 'releaseUnstoredBand' }) : NOTHING,
  );
}

export function startScan(state: PairingState, phone: Phone): Change {
  if (state.isCovered || !phone.isAppActive) return abandon(state, 'paused');
  return all(abandon(state, 'scanning'), report('scanStarted'), run({ type: 'startScan' }));
}

export function openWizard(state: PairingState): Change {
  return all(abandon(state, 'helping'), report('wizardOpened'));
}

export function beginAttempt(state: PairingState, phone: Phone): Change {
  return state.requiresReset ? openWizard(state) : startScan(state, phone);
}

/** Without a band, iOS lets the person choose. */
export function bond(band: Accessory | undefined, phase: Phase = 'bonding'): Change {
  return all(
    { set: { phase, accessoryToConnect: band, showHelpBottomSheet: false } },
    run({ type: 'bond', band }),
  );
}

export function connect(band: Accessory, phase: Phase): Change {
  return all(
    { set: { phase, accessoryToConnect: band, showHelpBottomSheet: false } },
    report('connectionRequested'),
    run({ type: 'connect', band }),
  );
}

export function link(state: PairingState, phase: Phase = 'linking'): Change {
  return all({ set: { phase, failure: undefined } }, withBand(state, 'link'));
}

export function check(state: PairingState): Change {
  return all(
    { set: { phase: 'checking', failure: undefined, showHelpBottomSheet: false } },
    report('linked'),
    withBand(state, 'executePostLinkActions'),
  );
}

/** The band is kept: its link may still arrive, or be found after a visit to the phone's settings. */
export function onPairingFailed(failure: PairingFailure): Change {
  return { set: { phase: 'failed', failure, showHelpBottomSheet: false } };
}

/** Events may have been missed while the page wasn't seen. */
export function recoverInProgressConnection(state: PairingState): Change {
  return state.keyAvailabilityState === 'HasKeys' ? withBand(state, 'findConnection') : NOTHING;
}
