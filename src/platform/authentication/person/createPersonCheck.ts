import { AnswerDroppedError } from './createPersonMemory';
import { countPersonChanges, isPersonChanging } from './personChange';

/** The work was for a person who has left. Nobody needs to be told. */
export class PersonChangedError extends AnswerDroppedError {
  override name = 'PersonChangedError';
}

/**
 * Remembers the current person for work with several steps. The returned function tells after each
 * wait whether they are still there. It answers false as soon as the phone may name somebody else.
 * If a change of person fails, or leads to the same person, the work can continue.
 */
export function rememberPerson(): () => boolean {
  const begunAt = countPersonChanges();
  return () => !isPersonChanging() && countPersonChanges() === begunAt;
}

/** The same check as a function that throws `PersonChangedError`. */
export function createPersonCheck(): () => void {
  const isSamePerson = rememberPerson();
  return () => {
    if (!isSamePerson()) throw new PersonChangedError('The person has changed meanwhile.');
  };
}
