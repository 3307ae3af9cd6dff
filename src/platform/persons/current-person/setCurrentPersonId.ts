import { platformLogEvent } from '#platform/analytics';
import { Authentication } from '#platform/authentication';
import { createCustomError, createSerialQueue } from '#platform/utilities';

/** The phone took the id without complaint, twice, and still names another person. */
export const UserIdUpdateException = createCustomError('UserIdUpdateException');

// Side by side, each of two changes would read the other's id back.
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

/** Settles as the change of person does that is under way, or begins in the caller's same step. */
export async function waitForPersonChange(): Promise<void> {
  await Promise.resolve();
  await latestChange;
}
