import { createListeners } from '../createListeners';

const beginnings = createListeners('the sign-out');
const failures = createListeners<[failure: unknown]>('a failed sign-out');
const lastRounds = new Set<() => Promise<unknown>>();

/**
 * Listeners for sign-outs. Each `register…Listener` returns a function that removes the listener.
 */
export const LogoutListener = {
  /** Adds a listener for the beginning of a sign-out. */
  registerLogoutListener: beginnings.add,
  notifyLogOut: beginnings.tell,

  /**
   * Adds a function that sends waiting data while the account can still do so. The sign-out waits a
   * moment for it. The function can't be removed.
   */
  registerLastRound(send: () => Promise<unknown>): void {
    lastRounds.add(send);
  },
  runLastRounds: () => Promise.allSettled(Array.from(lastRounds, async (send) => send())),

  /**
   * Adds a listener for a sign-out that has failed, whoever began it. The account is still signed
   * in.
   */
  registerLogoutFailureListener: failures.add,
  notifyLogOutFailure: failures.tell,
};
