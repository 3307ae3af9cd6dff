import { v5 as createUuidOf } from 'uuid';

import { createPatientStorage } from '#platform/utilities';

const KEY_NAMESPACE = '6c1f3a52-7d0e-4b6b-8f57-2a9e40c7d813';

/** A full phone deletes, too. */
const storage = createPatientStorage();

/** It outlives what it tells of, and no id may tell of a person who has deleted everything. */
const keyOf = (personId: string) => `lastDeletion:${createUuidOf(personId, KEY_NAMESPACE)}`;

export const noteDeletion = (personId: string, time: number): Promise<void> =>
  storage.setItem(keyOf(personId), String(time));

/**
 * When they last had all their data deleted, in epoch milliseconds, or 0. What was recorded until then
 * mustn't reach a service any more, such as what a band still holds.
 */
export async function findLastDeletion(personId: string): Promise<number> {
  return Number(await storage.getItem(keyOf(personId))) || 0;
}
