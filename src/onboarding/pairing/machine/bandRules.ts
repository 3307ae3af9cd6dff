// Rules for the steps from the bond to the link.

import type { KeyAvailabilityState } from '#native';
import { NOTHING } from '#platform/machine';

import type { PairingState } from './PairingState';
import {
  all,
  bond,
  check,
  connect,
  enter,
  findKeys,
  link,
  onPairingFailed,
  recoverInProgressConnection,
  report,
} from './steps';
import type { PairingRule, PairingRules } from './vocabulary';

export const meetsKeyRequirements = (keys: KeyAvailabilityState) =>
  keys === 'HasKeys' || keys === 'NoKeysNeeded';

const noteKeys: PairingRule<'keysChanged'> = (state, { keys }) => ({
  set: {
    keyAvailabilityState: keys,
    userConfirmationRequired:
      state.userConfirmationRequired || keys === 'HasKeysPendingUserConfirmation',
  },
});

/** Notes the state of the keys, and ends the attempt if there won't be any. */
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
  // This is only for iOS, which disconnects the bands of an application in the background.
  const mayReconnect = phone.isIOS && state.phase !== 'failed';
  return mayReconnect ? all(report('reconnectedOnIOS'), rebond(state)) : NOTHING;
};

const recoverable = {
  // The phone's own questions also cover the application, but they leave the connection alone.
  appReturned: (state, { wasInBackground }) =>
    state.isCovered || !wasInBackground ? NOTHING : recoverInProgressConnection(state),
  uncovered: recoverInProgressConnection,
  connectionFound: recover,
  linked: check,
} satisfies PairingRules;

const inSession = {
  ...recoverable,
  keysChanged: watchKeys,
  sessionConnected: () => report('sessionConnected'),
  // If the session had its keys, it gets a second attempt.
  sessionFailed: (state) =>
    state.keyAvailabilityState === 'HasKeys'
      ? all(report('sessionFailed'), report('sessionRecoveryStarted'), rebond(state))
      : failSession(),
} satisfies PairingRules;

const inSessionRecovery = {
  // This doesn't end the attempt, as the lost session may report its end twice. The time limit
  // does.
  sessionFailed: () => report('sessionFailed'),
  timedOut: () => all(report('sessionRecoveryFailed'), onPairingFailed('notConnected')),
  linked: check,
} satisfies PairingRules;

export const bondingRules = {
  bonded: (_, { band }) => connect(band, 'connecting'),
  // When the person leaves the application, iOS closes its list of bands. That doesn't mean that
  // they have declined.
  bondFailed: (_, __, phone) => (phone.isIOS && !phone.isAppInFront ? enter('paused') : failBond()),
  timedOut: failBond,
  keysChanged: noteKeys,
  linked: check,
} satisfies PairingRules;

export const connectingRules = {
  ...inSession,
  sessionConnected: (state) => all(report('sessionConnected'), findKeys(state)),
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
  sessionConnected: (state) =>
    all(report('sessionConnected'), enter('connecting'), findKeys(state)),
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

/** Rules by which a failed attempt can still succeed. */
export const lateSuccessRules = { ...recoverable, keysChanged: noteKeys } satisfies PairingRules;
