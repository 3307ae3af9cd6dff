import { AnswerDroppedError } from './createPersonMemory';
import { countPersonChanges, isPersonChanging } from './personChange';

/** The work was for somebody who has left. Nobody is there to be told. */
export class PersonChangedError extends AnswerDroppedError {
  override name = 'PersonChangedError';
}

/**
 * For work of several steps, which belongs to the person for whom it begins: what this gives tells
 * after each wait whether they are still there. It's no from the moment at which the phone may name
 * somebody else. A change that fails, or to the same person, ends no work.
 */
export function rememberPerson(): () => boolean {
  const begunAt = countPersonChanges();
  return () => !isPersonChanging() && countPersonChanges() === begunAt;
}

/** The same, as a check that throws `PersonChangedError`. */
export function createPersonCheck(): () => void {
  const isSamePerson = rememberPerson();
  return () => {
    if (!isSamePerson()) throw new PersonChangedError('The person has changed meanwhile.');
  };
}
