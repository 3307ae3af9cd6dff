import { AnswerDroppedError } from '#platform/authentication';

import { tellFailure } from '../../menu/tellFailure';

/** Nobody is told what went wrong for somebody else. */
function ignoreForOthers(reason: unknown): void {
  if (!(reason instanceof AnswerDroppedError)) throw reason;
}

/** Waits for a change of preferences, and answers whether it was made. If not, a toast says so. */
export async function tellUnlessStored(change: Promise<void>): Promise<boolean> {
  let isStored = false;
  const noted = change.then(() => void (isStored = true), ignoreForOthers);
  await tellFailure(noted, 'change_preferences_failed');
  return isStored;
}
