import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';
import { describeError, isYoungerThan, ONE_HOUR_MS, toError } from '#platform/utilities';

import { cloudLog, log } from '../log';
import { getCurrentPerson } from './getCurrentPerson';
import { waitForPersonChange } from './setCurrentPersonId';

type NameCallback = (name: string) => void;

interface Memory {
  name: string | null;
  /**
   * When the name was read from the registry, where another phone may change it. It's 0 for the
   * name of an earlier run.
   */
  knownAt: number;
  /** The running request to the registry. */
  restoring?: Promise<void>;
}

const memory = createPersonMemory<Memory>(() => ({ name: null, knownAt: 0 }));
const storedName = createPersonRecord('name', v.string());
const subscriptions = new Set<{ callback: NameCallback }>();

function tell(name: string): void {
  for (const { callback } of Array.from(subscriptions)) {
    try {
      callback(name);
    } catch (error) {
      const failure = JSON.stringify(toError(error), ['name', 'message']);
      cloudLog.error(`Error [ ${failure}] in Person name change callback: [ ${String(callback)} ]`);
    }
  }
}

function hold(name: string): void {
  memory.set({ name, knownAt: Date.now() });
  void storedName.write(name);
  tell(name);
}

export const peekPersonName = () => memory.get().name;

/** Calls back when the name is cleared, at each change of person. */
export const onPersonNameForgotten = memory.onEmptied;

/** The last known name, even from an earlier run. Null if there is none. */
export const getCurrentPersonName = async (): Promise<string | null> =>
  peekPersonName() ?? storedName.read();

/**
 * Sets the name. If the id is being changed at the same time, this is the new person's name, and
 * fails if that change fails.
 */
export async function setCurrentPersonName(name: string): Promise<void> {
  log.debug('Setting current person name');
  await waitForPersonChange();
  hold(name);
}

/** Calls back with each new name. Returns a function that stops this. */
export function subscribeToPersonNameChange(callback: NameCallback): () => void {
  const subscription = { callback };
  subscriptions.add(subscription);
  return () => void subscriptions.delete(subscription);
}

async function recallName(asked: Memory): Promise<void> {
  const name = await storedName.read();
  if (name === null || memory.get() !== asked) return;
  asked.name = name;
  tell(name);
}

async function lookUpName(): Promise<void> {
  const asked = memory.get();
  if (asked.name === null) void recallName(asked);
  try {
    const person = await getCurrentPerson();
    // In any other case, the person has changed meanwhile, or a newer name was set.
    if (person && memory.get() === asked) hold(person.name);
  } catch (error) {
    log.warn(`The current person's name could not be restored: ${describeError(error)}`);
  } finally {
    asked.restoring = undefined;
  }
}

/**
 * Loads a missing or old name, once for all simultaneous callers. The last known one shows
 * meanwhile.
 */
export function restorePersonName(): void {
  const held = memory.get();
  if (!isYoungerThan(held.knownAt, ONE_HOUR_MS)) held.restoring ??= lookUpName();
}
