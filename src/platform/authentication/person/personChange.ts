import { createListeners } from '../createListeners';

const listeners = createListeners('the change of person');
let changes = 0;
let changeUnderWay: Promise<unknown> | undefined;

/**
 * Calls the listener after each sign-in, sign-out and change of the current person, until the
 * returned function is called. By then a request goes out with the new person's token.
 */
export const subscribeToPersonChange = listeners.add;

/** The same number before and after a wait means the same person. */
export const countPersonChanges = () => changes;

/** While this is so, the phone may name either person. */
export const isPersonChanging = () => changeUnderWay !== undefined;

/** For whoever has asked the phone for something of the current person's. */
export async function waitUntilPersonIsKnown(): Promise<void> {
  while (changeUnderWay) await changeUnderWay.catch(() => {});
}

export function announcePersonChange(): void {
  changes += 1;
  listeners.tell();
}

/** Has the phone name somebody else, and announces it. What fails has changed nobody. */
export async function makePersonChange(change: () => Promise<void>): Promise<void> {
  changeUnderWay = change();
  try {
    await changeUnderWay;
  } finally {
    changeUnderWay = undefined;
  }
  announcePersonChange();
}
