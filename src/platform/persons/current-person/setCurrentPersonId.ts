import { platformLogEvent } from '#platform/analytics';
import { Authentication } from '#platform/authentication';
import { createCustomError, createSerialQueue } from '#platform/utilities';

/** The phone has accepted the id twice without an error, but still names another person. */
export const UserIdUpdateException = createCustomError('UserIdUpdateException');

// Changes take turns. Otherwise, each of two changes would read the other's id.
const inTurn = createSerialQueue();
let latestChange: Promise<void> | undefined;

function logSetPersonIdInconsistentResponse(isRetry: boolean): void {
  void platformLogEvent('pc__set_person_id_incons_response', { isRetry: String(isRetry) });
}

async function setAndReadBack(personId: string): Promise<void> {
  for (const isRetry of [false, true]) {
    await Authentication.setCurrentPersonId(personId);
    if ((await Authentication.getCurrentPersonId()) === personId) return;
    logSetPersonIdInconsistentResponse(isRetry);
  }
  throw new UserIdUpdateException('Retrieved person id does not match provided person id');
}

export async function setCurrentPersonId(personId: string): Promise<void> {
  const change = inTurn(() => setAndReadBack(personId));
  latestChange = change;
  try {
    await change;
  } finally {
    if (latestChange === change) latestChange = undefined;
  }
}

/**
 * Waits for a running change of person, including one that begins in the same turn. It settles in
 * the same way as the change.
 */
export async function waitForPersonChange(): Promise<void> {
  await Promise.resolve();
  await latestChange;
}
