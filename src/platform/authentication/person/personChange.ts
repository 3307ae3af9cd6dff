import { createListeners } from '../createListeners';

const listeners = createListeners('the change of person');
let changes = 0;
let changeUnderWay: Promise<unknown> | undefined;

/**
 * Calls the listener after each sign-in, sign-out and change of the current person. By then,
 * requests have the new person's token. Returns a function that stops this.
 */
export const subscribeToPersonChange = listeners.add;

/** The number of changes so far. If it's the same before and after a wait, so is the person. */
export const countPersonChanges = () => changes;

/** Whether a change is under way. Meanwhile, the phone may name either person. */
export const isPersonChanging = () => changeUnderWay !== undefined;

/**
 * Waits for a change to end. Call it after reading something of the current person from the phone.
 */
export async function waitUntilPersonIsKnown(): Promise<void> {
  while (changeUnderWay) await changeUnderWay.catch(() => {});
}

export function announcePersonChange(): void {
  changes += 1;
  listeners.tell();
}

/**
 * Changes the phone's current person, and announces that. If the change fails, the person stays the
 * same.
 */
export async function makePersonChange(change: () => Promise<void>): Promise<void> {
  changeUnderWay = change();
  try {
    await changeUnderWay;
  } finally {
    changeUnderWay = undefined;
  }
  announcePersonChange();
}
