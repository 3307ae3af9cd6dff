import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';

/** Another object after each change of person. */
const visit = createPersonMemory(() => ({}));

/** For what takes several steps: gives a check that throws once somebody else is current. */
export function holdPerson(): () => void {
  const held = visit.get();
  return () => {
    if (visit.get() !== held) throw new AnswerDroppedError('The person has changed meanwhile.');
  };
}
