import * as v from 'valibot';

import {
  createSerialQueue,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from '../log';
import { getCurrentPersonId } from './currentPerson';
import { countPersonChanges } from './personChange';

const PREFIX = 'personRecord:';

const inTurn = createSerialQueue();

/** Neither rejects: the record only stands in for a service, so everybody can do without it. */
export interface PersonRecord<Value> {
  /** Null unless it was written for the person who is current now. */
  read: () => Promise<Value | null>;
  write: (value: Value) => Promise<void>;
}

/** What the phone keeps of the current person for a start without network, until the sign-out. */
export function createPersonRecord<Value>(
  name: string,
  schema: v.GenericSchema<unknown, Value>,
): PersonRecord<Value> {
  const key = PREFIX + name;

  /** Null when nobody is current, or the person changes before it is through. */
  async function forCurrentPerson<Result>(act: (personId: string) => Promise<Result>) {
    const changes = countPersonChanges();
    const isSamePerson = () => countPersonChanges() === changes;
    try {
      const result = await inTurn(async () => {
        const personId = await getCurrentPersonId();
        return personId && isSamePerson() ? act(personId) : null;
      });
      return isSamePerson() ? result : null;
    } catch (error) {
      log.error(`The record ${key} is out of reach: ${describeError(error)}`);
      return null;
    }
  }

  return {
    read: () =>
      forCurrentPerson(async (personId) => {
        const stored = await readStoredJson(key, v.object({ personId: v.string(), value: schema }));
        return stored?.personId === personId ? stored.value : null;
      }),

    async write(value) {
      await forCurrentPerson((personId) =>
        RivuzePersistentStorage.setItem(key, JSON.stringify({ personId, value })),
      );
    },
  };
}

/** Those of earlier runs too, whose owners this run may never have loaded. */
export function removePersonRecords(): Promise<void> {
  return inTurn(async () => {
    const keys = await RivuzePersistentStorage.getAllKeys();
    await RivuzePersistentStorage.multiRemove(keys.filter((key) => key.startsWith(PREFIX)));
  });
}
