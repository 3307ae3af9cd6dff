import { Authentication } from '#platform/authentication';

import type { Person } from '../registry/Person';
import { registry } from '../registry/registry';

/** The current person's present data in the registry. */
export async function getCurrentPerson(): Promise<Person | null> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return null;

  const persons = await registry.getRegisteredPersons();
  return persons.find(({ id }) => id === personId) ?? null;
}
