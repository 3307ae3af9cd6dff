import { createListeners } from '../createListeners';

const listeners = createListeners('the change of person');
let changes = 0;

/**
 * Calls the listener after each sign-in, sign-out and change of the current person, until the
 * returned function is called. By then a request goes out with the new person's token.
 */
export const subscribeToPersonChange = listeners.add;

/** The same number before and after a wait means the same person. */
export const countPersonChanges = () => changes;

export function announcePersonChange(): void {
  changes += 1;
  listeners.tell();
}
