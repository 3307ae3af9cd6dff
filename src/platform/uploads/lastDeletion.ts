import { v5 as createUuidOf } from 'uuid';

import { onAppStateChange } from '#native';
import { Authentication } from '#platform/authentication';
import {
  createLogger,
  createRetryingStorage,
  describeError,
  isAppActive,
} from '#platform/utilities';

const log = createLogger('Uploads');

const KEY_NAMESPACE = '6c1f3a52-7d0e-4b6b-8f57-2a9e40c7d813';

/** Deletions also have to work on a full phone. */
const storage = createRetryingStorage();

/** A name for data that may outlast the person's deletion, and so must not contain their id. */
export const disguise = (personId: string): string => createUuidOf(personId, KEY_NAMESPACE);

const keyOf = (personId: string) => `lastDeletion:${disguise(personId)}`;

export const noteDeletion = (personId: string, time: number): Promise<void> =>
  storage.setItem(keyOf(personId), String(time));

/**
 * When the person last had all their data deleted, in epoch milliseconds, or 0. Older data must no
 * longer reach a service, for example records that a band still has.
 */
export async function findLastDeletion(personId: string): Promise<number> {
  const noted = Number(await storage.getItem(keyOf(personId))) || 0;
  const now = Date.now();
  if (noted <= now) return noted;
  // The stored time is in the future, because the clock was fast and has been corrected. It's only
  // certain that the deletion was before now.
  await noteDeletion(personId, now);
  return now;
}

/**
 * Checks for a corrected clock. This should happen soon, because all data from before this time
 * counts as deleted.
 */
async function noticeClock(): Promise<void> {
  try {
    const personId = await Authentication.getCurrentPersonId();
    if (personId) await findLastDeletion(personId);
  } catch (error) {
    log.warn(`The time of the last deletion isn't checked: ${describeError(error)}`);
  }
}

void noticeClock();
// People have to leave the application to set the clock, so it's checked when they return.
onAppStateChange(() => isAppActive() && void noticeClock());
