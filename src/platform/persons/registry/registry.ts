import * as v from 'valibot';

import { filterMap, randomString } from '#platform/utilities';

import { cloudLog } from '../log';
import { askRegistry } from './askRegistry';
import { PersonSchema, type Person } from './Person';

const PersonList = v.object({ persons: v.array(v.unknown()) });

const pathOf = (personId: string) => `/persons/${encodeURIComponent(personId)}`;

/** Reads a person. A broken entry must not hide the rest of the household. */
function readPerson(entry: unknown): Person | undefined {
  const { success, output } = v.safeParse(PersonSchema, entry);
  if (!success) cloudLog.warn("Leaving out a registered person who can't be read.");
  return success ? output : undefined;
}

export const registry = {
  async getRegisteredPersons(): Promise<Person[]> {
    const { persons } = await askRegistry(
      { operation: 'GetRegisteredPersons', method: 'GET', path: '/persons' },
      PersonList,
    );
    return filterMap(persons, readPerson);
  },

  /** Creates a person, who is enrolled. The name has to be trimmed. */
  createPerson(name: string): Promise<Person> {
    // With this id, the registry recognizes a repeated request, and doesn't treat its name as a
    // duplicate.
    const body = { name, requestId: randomString() };
    return askRegistry(
      { operation: 'CreatePerson', method: 'POST', path: '/persons', body },
      PersonSchema,
    );
  },

  /**
   * Renames a person. The name has to be trimmed. To change the name in memory, use
   * `setCurrentPersonName`.
   */
  async renamePerson(personId: string, name: string): Promise<void> {
    const path = `${pathOf(personId)}/name`;
    await askRegistry({ operation: 'RenamePerson', method: 'PUT', path, body: { name } });
  },

  async enrollPerson(personId: string): Promise<void> {
    const path = `${pathOf(personId)}/enrollment`;
    await askRegistry({ operation: 'EnrollPerson', method: 'PUT', path });
  },

  /** Ends a person's enrollment. They stay in the household, and can be enrolled again. */
  async unenrollPerson(personId: string): Promise<void> {
    const path = `${pathOf(personId)}/enrollment`;
    await askRegistry({ operation: 'UnenrollPerson', method: 'DELETE', path });
  },
};
