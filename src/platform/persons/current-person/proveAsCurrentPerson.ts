import * as v from 'valibot';

import { Authentication } from '#platform/authentication';
import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { setCurrentPersonId } from './setCurrentPersonId';

const KEY = 'persons:unprovenPerson';

/** Who is current without having proved it, and who was before: null is nobody. */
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
  // First, so that a kill can't leave them current.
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
 * For a proof that the phone asks of the current person alone, as the PIN is. The person is current
 * while it lasts, and stays so if it succeeds. Otherwise it is again who it was.
 */
export function proveAsCurrentPerson(personId: string, prove: () => Promise<void>): Promise<void> {
  return actAsCurrentPerson(personId, prove, forgetUnprovenPerson);
}

/** For a question that it answers about the current person alone. Then it is again who it was. */
export function askAsCurrentPerson<Answer>(
  personId: string,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  return actAsCurrentPerson(personId, ask, undo);
}

/** For each start, before anybody's data shows: the last one may have ended during a proof. */
export async function undoUnprovenPerson(): Promise<void> {
  const unproven = await readStoredJson(KEY, UnprovenPerson);
  if (unproven) await undo(unproven);
}
