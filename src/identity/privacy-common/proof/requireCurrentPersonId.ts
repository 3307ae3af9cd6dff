import { Persons } from '#platform/persons';
import { createCustomError } from '#platform/utilities';

const NobodyIsCurrentError = createCustomError('NobodyIsCurrentError');

export async function requireCurrentPersonId(): Promise<string> {
  const personId = await Persons.getCurrentPersonId();
  if (!personId) throw new NobodyIsCurrentError('Nobody is the current person.');
  return personId;
}
