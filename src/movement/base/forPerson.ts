import { dispatch, getActionCreators } from '#core/store';
import { describeError, getErrorCode, toError } from '#platform/utilities';

import { recallLastAnswer } from './lastAnswer';
import { log } from './log';
import { createMovementMemory } from './resultCache';

/** Another one after each change of person and each deletion. */
const owner = createMovementMemory(() => ({}));

/** Calls the listener then, until the returned function is called. */
export const onPersonLeft = owner.onEmptied;

/** Rejects when the person has changed meanwhile, or has deleted their movement data. */
export const askForPerson = <Answer>(ask: () => Promise<Answer>): Promise<Answer> =>
  owner.load(ask, (_answer, own) => own);

/**
 * Asks, and lets the store know what came of it. Meanwhile the store has what the last run knew. An
 * answer or an error that comes after a change of person or a deletion stays away from the store.
 * Rejects with what went wrong.
 */
export async function loadIntoStore<Answer>(
  /** What the log says of a failure. */
  complaint: string,
  /** What it learns on the way may enter the store as long as it's wanted. */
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
      // It was asked while somebody signed out, and may have left its beginning in the store.
      dispatch(getActionCreators().resetBraskDomain());
    } else if (isWanted()) {
      fail(toError(error));
    }
    throw error;
  }
}
