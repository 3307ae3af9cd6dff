import * as v from 'valibot';

import { Authentication } from '#platform/authentication';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { setCurrentPersonId } from './setCurrentPersonId';

const KEY = 'persons:unprovenPerson';

/**
 * A person who is current without having been verified, and the one before them. Null is nobody.
 */
const UnprovenPerson = v.object({ personId: v.string(), before: v.nullable(v.string()) });
type UnprovenPerson = v.InferOutput<typeof UnprovenPerson>;

export function forgetUnprovenPerson(): Promise<void> {
  return RivuzePersistentStorage.removeItem(KEY);
}

async function undo({ personId, before }: UnprovenPerson): Promise<void> {
  if ((await Authentication.getCurrentPersonId()) === personId) {
    if (before === null) await Authentication.clearCurrentPersonId();
    else await setCurrentPersonId(before);
  }
  await forgetUnprovenPerson();
}

async function actAsCurrentPerson<Result>(
  personId: string,
  act: () => Promise<Result>,
  conclude: (unproven: UnprovenPerson) => Promise<void>,
): Promise<Result> {
  const before = await Authentication.getCurrentPersonId();
  if (before === personId) return act();

  const unproven = { personId, before };
  // This is stored first, so that a kill can't leave the person current.
  await RivuzePersistentStorage.setItem(KEY, JSON.stringify(unproven));
  try {
    await setCurrentPersonId(personId);
    const result = await act();
    await conclude(unproven);
    return result;
  } catch (error) {
    await undo(unproven);
    throw error;
  }
}

/**
 * Verifies a person in a way that the phone only supports for the current one, such as the PIN. The
 * person is current meanwhile, and stays so after a success. Otherwise, the earlier person is
 * current again.
 */
export function proveAsCurrentPerson(personId: string, prove: () => Promise<void>): Promise<void> {
  return actAsCurrentPerson(personId, prove, forgetUnprovenPerson);
}

/**
 * Asks the phone something that it only answers about the current person. Afterwards, the earlier
 * person is current again.
 */
export function askAsCurrentPerson<Answer>(
  personId: string,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  return actAsCurrentPerson(personId, ask, undo);
}

/**
 * Restores the earlier person after an interrupted verification. Call it at each start, before
 * anybody's data shows.
 */
export async function undoUnprovenPerson(): Promise<void> {
  const unproven = await readStoredJson(KEY, UnprovenPerson);
  if (unproven) await undo(unproven);
}
