import { createListeners } from '../createListeners';

const listeners = createListeners('the change of person');
let changes = 0;
let changesUnderWay = 0;

/**
 * Calls the listener after each sign-in, sign-out and change of the current person, until the
 * returned function is called. By then a request goes out with the new person's token.
 */
export const subscribeToPersonChange = listeners.add;

/** The same number before and after a wait means the same person. */
export const countPersonChanges = () => changes;

/** While this is so, the phone may name either person. */
export const isPersonChanging = () => changesUnderWay > 0;

export function announcePersonChange(): void {
  changes += 1;
  listeners.tell();
}

/** Has the phone name somebody else, and announces it. What fails has changed nobody. */
export async function makePersonChange<Result>(change: () => Promise<Result>): Promise<Result> {
  let result: Result;
  changesUnderWay += 1;
  try {
    result = await change();
  } finally {
    changesUnderWay -= 1;
  }
  announcePersonChange();
  return result;
}
