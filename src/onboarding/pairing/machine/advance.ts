import { applyChange, findChange, NOTHING } from '#platform/machine';

import {
  bondingRules,
  connectingRules,
  lateSuccessRules,
  linkingRules,
  rebondingRules,
  reconnectingRules,
  relinkingRules,
} from './bandRules';
import { getConnectStatus, type PairingState, type Phase } from './PairingState';
import { reportScanEnd, scanRules } from './scanRules';
import {
  abandon,
  all,
  beginAttempt,
  enter,
  onPairingFailed,
  openWizard,
  report,
  run,
  startScan,
} from './steps';
import type { PairingEvent, PairingRules, Phone } from './vocabulary';

const closeHelp = () => ({ set: { showHelpBottomSheet: false } });
const goToNextPage = () => run({ type: 'goToNextPage' });

/** Rules for events for which a phase has none of its own. */
const EVERYWHERE: PairingRules = {
  closed: (state) => abandon(state, 'idle'),
  helpToggled: ({ showHelpBottomSheet: isOpen }) =>
    all({ set: { showHelpBottomSheet: !isOpen } }, report(isOpen ? 'helpClosed' : 'helpOpened')),
  moreHelpAsked: openWizard,
  scanCompleted: reportScanEnd,
  scanCancelled: reportScanEnd,
};

/** Rules for a linked band. It stays linked, even if the page is closed. */
const onceLinked: PairingRules = {
  closed: () => NOTHING,
  moreHelpAsked: closeHelp,
  linked: () => report('linkedAgain'),
};

const TABLE: Record<Phase, PairingRules> = {
  idle: {
    started: (state, { requiresReset }, phone) =>
      all(
        { set: { requiresReset } },
        run({ type: 'releaseUnstoredBand' }),
        beginAttempt({ ...state, requiresReset }, phone),
      ),
  },
  paused: {
    appReturned: (state, _, phone) => startScan(state, phone),
    uncovered: (state, _, phone) => startScan(state, phone),
  },
  scanning: scanRules,
  bonding: bondingRules,
  connecting: connectingRules,
  rebonding: rebondingRules,
  reconnecting: reconnectingRules,
  linking: linkingRules,
  relinking: relinkingRules,
  checking: {
    ...onceLinked,
    checked(_, { result }) {
      if (result === 'Success') return all(enter('paired'), closeHelp(), report('paired'));

      // If a reset is needed, the band was disconnected, and its later reports must not continue
      // the attempt.
      const requiresReset = result !== 'StorageFailed';
      return all(
        { set: { requiresReset, accessoryToConnect: undefined } },
        report('postLinkFailed'),
        onPairingFailed(requiresReset ? 'needsReset' : 'notStored'),
      );
    },
  },
  // If another onboarding page covers this one, the workflow ignores its completion, so that's
  // repeated later.
  paired: { ...onceLinked, nextPageDelayPassed: goToNextPage, uncovered: goToNextPage },
  failed: {
    ...lateSuccessRules,
    helpToggled: () => NOTHING,
    retried: (state, _, phone) => all(report('scanRetried'), beginAttempt(state, phone)),
  },
  helping: {
    helpToggled: () => NOTHING,
    moreHelpAsked: () => NOTHING,
    retried: (state, _, phone) =>
      all({ set: { requiresReset: false } }, report('scanRetried'), startScan(state, phone)),
  },
};

function noteCover(state: PairingState, { type }: PairingEvent): PairingState {
  if (type !== 'covered' && type !== 'uncovered') return state;
  return { ...state, isCovered: type === 'covered' };
}

function hasLinkFailedAmongSeveral(state: PairingState): boolean {
  const isAmongSeveral = state.shouldShowAccessories && state.availableAccessories.length > 1;
  return isAmongSeveral && getConnectStatus(state) === 'LINK_FAILED';
}

/**
 * Returns the state after an event, and the effects. If nothing changes, it's the same state
 * object.
 */
export function advance(before: PairingState, event: PairingEvent, phone: Phone) {
  const noted = noteCover(before, event);
  const rules = [TABLE[noted.phase], EVERYWHERE];
  const { state, effects } = applyChange(noted, findChange(rules, noted, event, phone));

  const hasLeftScan = before.phase === 'scanning' && state.phase !== 'scanning';
  const isNewlyAmongSeveral =
    hasLinkFailedAmongSeveral(state) && !hasLinkFailedAmongSeveral(before);
  const around = all(
    hasLeftScan ? run({ type: 'cancelScan' }) : NOTHING,
    { effects },
    isNewlyAmongSeveral ? report('linkFailedAmongSeveral') : NOTHING,
  );
  return applyChange(state, around);
}
