import { AnswerDroppedError } from './createPersonMemory';
import { countPersonChanges, isPersonChanging } from './personChange';

/** The work was for somebody who has left. Nobody is there to be told. */
export class PersonChangedError extends AnswerDroppedError {
  override name = 'PersonChangedError';
}

/**
 * For work of several steps, which belongs to the person for whom it begins: gives a check for
 * before each step. It throws `PersonChangedError` from the moment at which the phone may name
 * somebody else. A change that fails, or to the same person, ends no work.
 */
export function createPersonCheck(): () => void {
  const begunAt = countPersonChanges();
  return () => {
    if (!isPersonChanging() && countPersonChanges() === begunAt) return;
    throw new PersonChangedError('The person has changed meanwhile.');
  };
}
