export type LifecycleState =
  | 'initial'
  | 'appMounted'
  | 'loginStart'
  | 'accountAuthenticated'
  | 'oobeStart'
  | 'mainExperience'
  | 'loggedOut';

export type LifecycleEvent =
  | 'onAppMount'
  | 'onLoginStart'
  | 'onAccountAuthenticated'
  | 'onOobeStart'
  | 'onMainExperience'
  | 'onLogOut';

function leads(name: LifecycleEvent, sources: LifecycleState[], to: LifecycleState) {
  return sources.map((from) => ({ name, from, to }));
}

/** The service may end a session, and a person may sign out, in any of these. */
const MAYBE_SIGNED_IN: LifecycleState[] = [
  'appMounted',
  'accountAuthenticated',
  'oobeStart',
  'mainExperience',
];

// When another account follows a session that the service ended, the old account's sign-out falls
// into the new one's sign-in: hence "loginStart" to "loggedOut", and on to "accountAuthenticated".
export const lifecycleTransitions = [
  ...leads('onAppMount', ['initial'], 'appMounted'),
  ...leads('onLoginStart', [...MAYBE_SIGNED_IN, 'loggedOut'], 'loginStart'),
  ...leads('onAccountAuthenticated', ['loginStart', 'loggedOut'], 'accountAuthenticated'),
  ...leads('onOobeStart', ['appMounted', 'accountAuthenticated', 'mainExperience'], 'oobeStart'),
  ...leads(
    'onMainExperience',
    ['appMounted', 'accountAuthenticated', 'oobeStart'],
    'mainExperience',
  ),
  ...leads('onLogOut', [...MAYBE_SIGNED_IN, 'loginStart'], 'loggedOut'),
];
