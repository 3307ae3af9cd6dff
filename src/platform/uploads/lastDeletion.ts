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

/** A full phone deletes, too. */
const storage = createRetryingStorage();

/** For what may outlive their data: no id may tell of a person who has deleted everything. */
export const disguise = (personId: string): string => createUuidOf(personId, KEY_NAMESPACE);

const keyOf = (personId: string) => `lastDeletion:${disguise(personId)}`;

export const noteDeletion = (personId: string, time: number): Promise<void> =>
  storage.setItem(keyOf(personId), String(time));

/**
 * When they last had all their data deleted, in epoch milliseconds, or 0. What was recorded until then
 * mustn't reach a service any more, such as what a band still holds.
 */
export async function findLastDeletion(personId: string): Promise<number> {
  const noted = Number(await storage.getItem(keyOf(personId))) || 0;
  const now = Date.now();
  if (noted <= now) return noted;
  // The clock was fast then, and has been set right since. All that is known is that it was before now.
  await noteDeletion(personId, now);
  return now;
}

/** The sooner, the better: what was recorded by then counts as deleted. */
async function noticeClock(): Promise<void> {
  try {
    const personId = await Authentication.getCurrentPersonId();
    if (personId) await findLastDeletion(personId);
  } catch (error) {
    log.warn(`The time of the last deletion isn't checked: ${describeError(error)}`);
  }
}

void noticeClock();
// Who sets the clock leaves the application for it.
onAppStateChange(() => isAppActive() && void noticeClock());
