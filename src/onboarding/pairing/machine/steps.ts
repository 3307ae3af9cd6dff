// Changes of state that several rules use.

import type { Accessory } from '#connectivity/accessory';
import type { PairingFailure } from '#onboarding/pairing-help';
import { createWords, NOTHING } from '#platform/machine';

import { NEW_ATTEMPT, type PairingState, type Phase } from './PairingState';
import type { Effect, Milestone, PairingChange, Phone } from './vocabulary';

export const { run, all } = createWords<PairingState, Effect>();

export const report = (milestone: Milestone) => run({ type: 'report', milestone });
export const enter = (phase: Phase): PairingChange => ({ set: { phase } });

type BandEffect = 'findKeys' | 'link' | 'disconnect' | 'findConnection' | 'executePostLinkActions';

function withBand({ accessoryToConnect: band }: PairingState, type: BandEffect): PairingChange {
  return band ? run({ type, band }) : NOTHING;
}

/** Ends the attempt and disconnects the band, as it wouldn't show up in a scan otherwise. */
export function abandon(state: PairingState, phase: Phase): PairingChange {
  return all(
    { set: { ...NEW_ATTEMPT, phase, attempt: state.attempt + 1 } },
    withBand(state, 'disconnect'),
    state.accessoryToConnect ? run({ type: 'releaseUnstoredBand' }) : NOTHING,
  );
}

export function startScan(state: PairingState, phone: Phone): PairingChange {
  if (state.isCovered || !phone.isAppInFront) return abandon(state, 'paused');
  return all(abandon(state, 'scanning'), report('scanStarted'), run({ type: 'startScan' }));
}

export function openWizard(state: PairingState): PairingChange {
  return all(abandon(state, 'helping'), report('wizardOpened'));
}

export function beginAttempt(state: PairingState, phone: Phone): PairingChange {
  return state.requiresReset ? openWizard(state) : startScan(state, phone);
}

/** Requests a bond. Without a band, iOS shows its own list. */
export function bond(band: Accessory | undefined, phase: Phase = 'bonding'): PairingChange {
  return all(
    { set: { phase, accessoryToConnect: band, showHelpBottomSheet: false } },
    run({ type: 'bond', band }),
  );
}

export function connect(band: Accessory, phase: Phase): PairingChange {
  return all(
    { set: { phase, accessoryToConnect: band, showHelpBottomSheet: false } },
    report('connectionRequested'),
    run({ type: 'connect', band }),
  );
}

/** Asks for the keys, as a band that already has them may report no change. */
export const findKeys = (state: PairingState) => withBand(state, 'findKeys');

export function link(state: PairingState, phase: Phase = 'linking'): PairingChange {
  return all({ set: { phase, failure: undefined } }, withBand(state, 'link'));
}

export function check(state: PairingState): PairingChange {
  return all(
    { set: { phase: 'checking', failure: undefined, showHelpBottomSheet: false } },
    report('linked'),
    withBand(state, 'executePostLinkActions'),
  );
}

/**
 * Ends a failed attempt. The band stays connected, as it may still link, or be found after a visit
 * to the phone's settings.
 */
export function onPairingFailed(failure: PairingFailure): PairingChange {
  return { set: { phase: 'failed', failure, showHelpBottomSheet: false } };
}

/** Checks the present connection, as events may have been missed while the page was hidden. */
export function recoverInProgressConnection(state: PairingState): PairingChange {
  return state.keyAvailabilityState === 'HasKeys' ? withBand(state, 'findConnection') : NOTHING;
}
