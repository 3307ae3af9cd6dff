import { subscribeToPersonChange } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { accessChanges } from './gates/accessChanges';
import { log } from './log';

/**
 * Runs a check, now and whenever the account's access changes, and passes its latest answer on.
 * Returns a function that stops this. After a failure, the screen stays the same.
 */
export function askForScreen(
  check: () => Promise<boolean>,
  onAnswer: (answer: boolean) => void,
): () => void {
  let latest = 0;

  async function ask() {
    latest += 1;
    const turn = latest;
    try {
      const answer = await check();
      if (turn === latest && !changes.closed) onAnswer(answer);
    } catch (error) {
      log.warn(`A screen's check failed: ${describeError(error)}`);
    }
  }

  const changes = accessChanges.subscribe(() => void ask());
  void ask();
  return () => changes.unsubscribe();
}

/** Runs such a check for each person. When they change, it starts again with `initial`. */
export function askForPerson(
  check: () => Promise<boolean>,
  initial: boolean,
  onAnswer: (answer: boolean) => void,
): () => void {
  let dropAnswer = askForScreen(check, onAnswer);
  const unsubscribe = subscribeToPersonChange(() => {
    dropAnswer();
    onAnswer(initial);
    dropAnswer = askForScreen(check, onAnswer);
  });
  return () => {
    unsubscribe();
    dropAnswer();
  };
}
