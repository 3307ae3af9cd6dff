import { dispatch, getActionCreators } from '#core/store';
import { describeError, getErrorCode, toError } from '#platform/utilities';

import { recallLastAnswer } from './lastAnswer';
import { log } from './log';
import { createMovementMemory } from './resultCache';

/** A new object after each change of person and each deletion. */
const owner = createMovementMemory(() => ({}));

/** Calls the listener when the person leaves, until the returned function is called. */
export const onPersonLeft = owner.onEmptied;

/**
 * Asks something for the current person. Rejects if they have changed meanwhile, or have deleted
 * their movement data.
 */
export const askForPerson = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  owner.load(ask, (_answer, own) => own);

/**
 * Loads something, and puts the answer or error into the store. Until then, the store has what the
 * last run knew. If the person changes or deletes their data meanwhile, the store gets neither.
 * Rejects with the error.
 */
export async function loadIntoStore<Answer>(
  /** The log's text for a failure. */
  complaint: string,
  /** Makes the request. It may put partial answers into the store as long as `isWanted` is true. */
  ask: (isWanted: () => boolean) => Promise<Answer>,
  { keep, fail }: { keep: (answer: Answer) => void; fail: (error: Error) => void },
): Promise<Answer> {
  const asked = owner.get();
  const isWanted = () => owner.get() === asked;
  try {
    const answer = await askForPerson(() => recallLastAnswer().then(() => ask(isWanted)));
    keep(answer);
    return answer;
  } catch (error) {
    log.error(`${complaint}: ${describeError(error)}`);
    if (getErrorCode(toError(error).cause) === 'NOT_LOGGED_IN') {
      // The request was made during a sign-out, so its loading state may still be in the store.
      dispatch(getActionCreators().resetBraskDomain());
    } else if (isWanted()) {
      fail(toError(error));
    }
    throw error;
  }
}
