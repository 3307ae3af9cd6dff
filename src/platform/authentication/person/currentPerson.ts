import { NativeAuthentication } from '#native';
import { createSerialQueue, executeWithTimeout, ONE_MINUTE_MS } from '#platform/utilities';

import { failureAsJson } from '../errors/authError';
import { reportingFailure } from '../errors/authErrorListeners';
import { log } from '../log';
import { currentPersonId } from '../session/signedInIds';
import { invalidateTokens } from '../tokens/tokenCache';
import { createPersonCheck } from './createPersonCheck';
import { makePersonChange } from './personChange';

const inTurn = createSerialQueue();

export const getCurrentPersonId = currentPersonId.get;

/**
 * Does work in several steps that must all belong to the same person. A change of person waits for
 * it, for a minute at most.
 */
export function keepPersonDuring<Result>(act: () => Promise<Result>): Promise<Result> {
  const ensureSamePerson = createPersonCheck();
  return inTurn(() => {
    ensureSamePerson();
    return executeWithTimeout(act, ONE_MINUTE_MS);
  });
}

function changePerson(personId: string | null, change: () => Promise<void>): Promise<void> {
  invalidateTokens();

  async function makeChange() {
    try {
      await reportingFailure(change);
    } finally {
      // A token that was requested during the change may belong to either person.
      invalidateTokens();
    }
  }

  return inTurn(async () => {
    // If the earlier person isn't known, this counts as a change.
    const before = await getCurrentPersonId().catch(() => undefined);
    // If the same person is selected again, they mustn't lose their work, or the data that domains
    // keep for them.
    await (before === personId ? makeChange() : makePersonChange(makeChange));
  });
}

export async function setCurrentPersonId(personId: string): Promise<void> {
  log.info(`Setting current personId: ${personId}`);
  try {
    await changePerson(personId, () => NativeAuthentication.setCurrentPersonId(personId));
  } catch (failure) {
    log.error(`Error setting current personId: ${failureAsJson(failure)}`);
    throw failure;
  }
}

export async function clearCurrentPersonId(): Promise<void> {
  log.info('Clearing current personId');
  try {
    await changePerson(null, () => NativeAuthentication.clearCurrentPersonId());
  } catch (failure) {
    log.error(`Error clearing current personId ${failureAsJson(failure)}`);
    throw failure;
  }
}
