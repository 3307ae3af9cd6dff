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
  | 'onNewDay'
  | 'onLogOut';

function leads(name: LifecycleEvent, sources: LifecycleState[], to: LifecycleState) {
  return sources.map((from) => ({ name, from, to }));
}

/** States in which the service may end a session, or a person may sign out. */
const MAYBE_SIGNED_IN: LifecycleState[] = [
  'appMounted',
  'accountAuthenticated',
  'oobeStart',
  'mainExperience',
];

/**
 * States from which an account can begin. "loggedOut" is one of them, as the sign-out hooks of an
 * earlier account may run after the next one has signed in, even as late as the next start.
 */
const ABOUT_TO_ENTER: LifecycleState[] = ['appMounted', 'accountAuthenticated', 'loggedOut'];

export const lifecycleTransitions = [
  ...leads('onAppMount', ['initial'], 'appMounted'),
  ...leads('onLoginStart', [...MAYBE_SIGNED_IN, 'loggedOut'], 'loginStart'),
  ...leads('onAccountAuthenticated', ['loginStart', 'loggedOut'], 'accountAuthenticated'),
  ...leads('onOobeStart', [...ABOUT_TO_ENTER, 'mainExperience'], 'oobeStart'),
  ...leads('onMainExperience', [...ABOUT_TO_ENTER, 'oobeStart'], 'mainExperience'),
  ...leads('onLogOut', [...MAYBE_SIGNED_IN, 'loginStart'], 'loggedOut'),
];
