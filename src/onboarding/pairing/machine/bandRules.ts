// From the bond to the link.

import type { KeyAvailabilityState } from '#native';
import { NOTHING } from '#platform/machine';

import type { PairingState } from './PairingState';
import {
  all,
  bond,
  check,
  connect,
  enter,
  link,
  onPairingFailed,
  recoverInProgressConnection,
  report,
} from './steps';
import type { PairingRule, PairingRules } from './vocabulary';

const meetsKeyRequirements = (keys: KeyAvailabilityState) =>
  keys === 'HasKeys' || keys === 'NoKeysNeeded';

const noteKeys: PairingRule<'keysChanged'> = (state, { keys }) => ({
  set: {
    keyAvailabilityState: keys,
    userConfirmationRequired:
      state.userConfirmationRequired || keys === 'HasKeysPendingUserConfirmation',
  },
});

/** Notes the keys, and ends the attempt if there will be none. */
const watchKeys: PairingRule<'keysChanged'> = (state, event, phone) => {
  const noted = noteKeys(state, event, phone);
  if (event.keys !== 'KeysUnavailable') return noted;

  const wasAsked = state.keyAvailabilityState === 'HasKeysPendingUserConfirmation';
  return all(
    noted,
    report('sessionFailed'),
    onPairingFailed(wasAsked ? 'notConfirmed' : 'notConnected'),
  );
};

const linkOnceThereAreKeys: PairingRule<'keysChanged'> = (state, event, phone) =>
  meetsKeyRequirements(event.keys)
    ? all(noteKeys(state, event, phone), report('linkRequested'), link(state))
    : watchKeys(state, event, phone);

const rebond = (state: PairingState) => bond(state.accessoryToConnect, 'rebonding');
const failSession = () => all(report('sessionFailed'), onPairingFailed('notConnected'));
const failBond = () => all(report('bondFailed'), onPairingFailed('notBonded'));

const recover: PairingRule<'connectionFound'> = (state, { standing }, phone) => {
  if (standing === 'linked') return check(state);
  if (standing === 'connected') return all(report('linkRequested'), link(state));
  // iOS drops the connections of an application in the background.
  const mayReconnect = phone.isIOS && state.phase !== 'failed';
  return mayReconnect ? all(report('reconnectedOnIOS'), rebond(state)) : NOTHING;
};

const recoverable = {
  appReturned: (state) => (state.isCovered ? NOTHING : recoverInProgressConnection(state)),
  uncovered: recoverInProgressConnection,
  connectionFound: recover,
  linked: check,
} satisfies PairingRules;

const inSession = {
  ...recoverable,
  keysChanged: watchKeys,
  sessionConnected: () => report('sessionConnected'),
  // A session that had its keys is worth a second try.
  sessionFailed: (state) =>
    state.keyAvailabilityState === 'HasKeys'
      ? all(report('sessionFailed'), report('sessionRecoveryStarted'), rebond(state))
      : failSession(),
} satisfies PairingRules;

const inSessionRecovery = {
  // The time limit decides: the lost session may well report its end twice.
  sessionFailed: () => report('sessionFailed'),
  timedOut: () => all(report('sessionRecoveryFailed'), onPairingFailed('notConnected')),
  linked: check,
} satisfies PairingRules;

export const bondingRules = {
  bonded: (_, { band }) => connect(band, 'connecting'),
  // iOS closes its choice when the application is left. That is nobody's refusal.
  bondFailed: (_, __, phone) => (phone.isIOS && !phone.isAppActive ? enter('paused') : failBond()),
  timedOut: failBond,
  keysChanged: noteKeys,
  linked: check,
} satisfies PairingRules;

export const connectingRules = {
  ...inSession,
  keysChanged: linkOnceThereAreKeys,
  timedOut: failSession,
} satisfies PairingRules;

export const rebondingRules = {
  ...bondingRules,
  ...inSessionRecovery,
  bonded: (_, { band }) => connect(band, 'reconnecting'),
  sessionConnected: () => all(report('sessionConnected'), enter('bonding')),
} satisfies PairingRules;

export const reconnectingRules = {
  ...connectingRules,
  ...inSessionRecovery,
  sessionConnected: () => all(report('sessionConnected'), enter('connecting')),
} satisfies PairingRules;

export const linkingRules = {
  ...inSession,
  linkFailed: (state) => all(report('linkFailed'), report('linkRetried'), link(state, 'relinking')),
  timedOut: () => all(report('linkFailed'), onPairingFailed('notLinked')),
} satisfies PairingRules;

export const relinkingRules = {
  ...inSession,
  linkFailed: () => report('linkFailed'),
  timedOut: () => onPairingFailed('notLinked'),
} satisfies PairingRules;

/** What can still rescue an attempt that has failed. */
export const lateSuccessRules = { ...recoverable, keysChanged: noteKeys } satisfies PairingRules;
