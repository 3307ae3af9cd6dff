import { createPersonMemory } from '#platform/authentication';
import { describeError, toError } from '#platform/utilities';

import { cloudLog, log } from '../log';
import { getCurrentPerson } from './getCurrentPerson';
import { waitForPersonChange } from './setCurrentPersonId';

type NameCallback = (name: string) => void;

interface Memory {
  name: string | null;
  /** The look-up in the registry, while it runs. */
  restoring?: Promise<void>;
}

const memory = createPersonMemory<Memory>(() => ({ name: null }));
const subscriptions = new Set<{ callback: NameCallback }>();

function hold(name: string): void {
  memory.set({ name });

  for (const { callback } of Array.from(subscriptions)) {
    try {
      callback(name);
    } catch (error) {
      const failure = JSON.stringify(toError(error), ['name', 'message']);
      cloudLog.error(`Error [ ${failure}] in Person name change callback: [ ${String(callback)} ]`);
    }
  }
}

export const peekPersonName = () => memory.get().name;

/** Calls back when the name is forgotten, at each change of person. */
export const onPersonNameForgotten = memory.onEmptied;

/** The name in memory: null after a start and after a change of person, until it is set again. */
export const getCurrentPersonName = async (): Promise<string | null> => peekPersonName();

/** Set together with the id, it is the new person's name, and fails if setting the id fails. */
export async function setCurrentPersonName(name: string): Promise<void> {
  log.debug('Setting current person name');
  await waitForPersonChange();
  hold(name);
}

/** Calls back with each new name, until the returned function is called. */
export function subscribeToPersonNameChange(callback: NameCallback): () => void {
  const subscription = { callback };
  subscriptions.add(subscription);
  return () => void subscriptions.delete(subscription);
}

async function lookUpName(): Promise<void> {
  const asked = memory.get();
  try {
    const person = await getCurrentPerson();
    // Otherwise the person has changed meanwhile, or a newer name was set.
    if (person && memory.get() === asked) hold(person.name);
  } catch (error) {
    log.warn(`The current person's name could not be restored: ${describeError(error)}`);
  } finally {
    asked.restoring = undefined;
  }
}

/** Fetches a missing name from the registry, once for all who ask together. */
export function restorePersonName(): void {
  const held = memory.get();
  if (held.name === null) held.restoring ??= lookUpName();
}
