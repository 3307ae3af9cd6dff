import { describeError } from '#platform/utilities';

import { log } from './log';

/**
 * Runs a check and hands its answer on, unless the returned function was called first. After a
 * failure the screen stays as it is.
 */
export function askForScreen(
  check: () => Promise<boolean>,
  onAnswer: (answer: boolean) => void,
): () => void {
  let isWanted = true;

  async function ask() {
    const answer = await check();
    if (isWanted) onAnswer(answer);
  }

  ask().catch((error: unknown) => log.warn(`A screen's check failed: ${describeError(error)}`));
  return () => {
    isWanted = false;
  };
}
