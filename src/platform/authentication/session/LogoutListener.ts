import { createListeners } from '../createListeners';

const beginnings = createListeners('the sign-out');
const failures = createListeners<[failure: unknown]>('a failed sign-out');

/** Each `register…` returns the function that removes the listener. */
export const LogoutListener = {
  /** Hears that a sign-out begins. */
  registerLogoutListener: beginnings.add,
  notifyLogOut: beginnings.tell,

  /** Hears that it has failed, whoever began it: the account is still signed in. */
  registerLogoutFailureListener: failures.add,
  notifyLogOutFailure: failures.tell,
};
