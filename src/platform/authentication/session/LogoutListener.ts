import { createListeners } from '../createListeners';

const beginnings = createListeners('the sign-out');
const failures = createListeners<[failure: unknown]>('a failed sign-out');
const lastRounds = new Set<() => Promise<unknown>>();

/** Each `register…Listener` returns the function that removes the listener. */
export const LogoutListener = {
  /** Hears that a sign-out begins. */
  registerLogoutListener: beginnings.add,
  notifyLogOut: beginnings.tell,

  /**
   * For whoever keeps something until a service has it: a round while the account can still send, for
   * which the sign-out waits a moment. For the life of the application.
   */
  registerLastRound(send: () => Promise<unknown>): void {
    lastRounds.add(send);
  },
  runLastRounds: () => Promise.allSettled(Array.from(lastRounds, async (send) => send())),

  /** Hears that it has failed, whoever began it: the account is still signed in. */
  registerLogoutFailureListener: failures.add,
  notifyLogOutFailure: failures.tell,
};
