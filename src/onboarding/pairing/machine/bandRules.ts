// From the bond to the link.

import type { KeyAvailabilityState } from '#native';

import type { PairingState } from './PairingState';
import {
  all,
  bond,
  check,
  connect,
  enter,
  link,
  NOTHING,
  onPairingFailed,
  recoverInProgressConnection,
  report,
} from './steps';
import type { Rule, Rules } from './vocabulary';

const meetsKeyRequirements = (keys: KeyAvailabilityState) =>
  keys === 'HasKeys' || keys === 'NoKeysNeeded';

const noteKeys: Rule<'keysChanged'> = (state, { keys }) => ({
  set: {
    keyAvailabilityState: keys,
    userConfirmationRequired:
      state.userConfirmationRequired || keys === 'HasKeysPendingUserConfirmation',
  },
});

/** Notes the keys, and ends the attempt if there will be none. */
const watchKeys: Rule<'keysChanged'> = (state, event, phone) => {
  const noted = noteKeys(state, event, phone);
  if (event.keys !== 'KeysUnavailable') return noted;

  const wasAsked = state.keyAvailabilityState === 'HasKeysPendingUserConfirmation';
  return all(
    noted,
    report('sessionFailed'),
    onPairingFailed(wasAsked ? 'notConfirmed' : 'notConnected'),
  );
};

const linkOnceThereAreKeys: Rule<'keysChanged'> = (state, event, phone) =>
  meetsKeyRequirements(event.keys)
    ? all(noteKeys(state, event, phone), report('linkRequested'), link(state))
    : watchKeys(state, event, phone);

const rebond = (state: PairingState) => bond(state.accessoryToConnect, 'rebonding');
const failSession = () => all(report('sessionFailed'), onPairingFailed('notConnected'));
const failBond = () => all(report('bondFailed'), onPairingFailed('notBonded'));

const recover: Rule<'connectionFound'> = (state, { standing }, phone) => {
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
} satisfies Rules;

const inSession = {
  ...recoverable,
  keysChanged: watchKeys,
  sessionConnected: () => report('sessionConnected'),
  // A session that had its keys is worth a second try.
  sessionFailed: (state) =>
    state.keyAvailabilityState === 'HasKeys'
      ? all(report('sessionFailed'), report('sessionRecoveryStarted'), rebond(state))
      : failSession(),
} satisfies Rules;

const inSessionRecovery = {
  // The time limit decides: the lost session may well report its end twice.
  sessionFailed: () => report('sessionFailed'),
  timedOut: () => all(report('sessionRecoveryFailed'), onPairingFailed('notConnected')),
  linked: check,
} satisfies Rules;

export const bondingRules = {
  bonded: (_, { band }) => connect(band, 'connecting'),
  // iOS closes its choice when the application is left. That is nobody's refusal.
  bondFailed: (_, __, phone) => (phone.isIOS && !phone.isAppActive ? enter('paused') : failBond()),
  timedOut: failBond,
  keysChanged: noteKeys,
  linked: check,
} satisfies Rules;

export const connectingRules = {
  ...inSession,
  keysChanged: linkOnceThereAreKeys,
  timedOut: failSession,
} satisfies Rules;

export const rebondingRules = {
  ...bondingRules,
  ...inSessionRecovery,
  bonded: (_, { band }) => connect(band, 'reconnecting'),
  sessionConnected: () => all(report('sessionConnected'), enter('bonding')),
} satisfies Rules;

export const reconnectingRules = {
  ...connectingRules,
  ...inSessionRecovery,
  sessionConnected: () => all(report('sessionConnected'), enter('connecting')),
} satisfies Rules;

export const linkingRules = {
  ...inSession,
  linkFailed: (state) => all(report('linkFailed'), report('linkRetried'), link(state, 'relinking')),
  timedOut: () => all(report('linkFailed'), onPairingFailed('notLinked')),
} satisfies Rules;

export const relinkingRules = {
  ...inSession,
  linkFailed: () => report('linkFailed'),
  timedOut: () => onPairingFailed('notLinked'),
} satisfies Rules;

/** What can still rescue an attempt that has failed. */
export const lateSuccessRules = { ...recoverable, keysChanged: noteKeys } satisfies Rules;
