import { Authentication } from '#platform/authentication';
import {
  clearForDeletion,
  createOutbox,
  createSender,
  NoCurrentPersonError,
} from '#platform/outbox';
import { ResponseNotOkError } from '#platform/signed-requests';
import { describeError, isRefusalForGood } from '#platform/utilities';
import { CreateHealthSessionRequest } from '#programs/health-sessions';

import { completedHealthSessionsDao, log } from '../objects';
import { createHealthSession } from '../services';

const CALLER = 'completeHealthSession';

const outbox = createOutbox({ name: 'labHealthSessions', content: CreateHealthSessionRequest });

const isRefusedForGood = (error: unknown) =>
  error instanceof ResponseNotOkError && isRefusalForGood(error.status);

async function sendRound(): Promise<{ waiting: number }> {
  let sent = 0;
  const round = await outbox.send(async ({ personId, content }) => {
    try {
      await createHealthSession(CALLER, content, personId);
      sent += 1;
      return undefined;
    } catch (error) {
      log.warn(`The session of ${content.contentId} waits: ${describeError(error)}`);
      return isRefusedForGood(error) ? 'refused' : 'keep';
    }
  });
  if (sent > 0) await completedHealthSessionsDao.refreshDataFromCloud(CALLER);
  return round;
}

/** Sends what the current person has done and the service doesn't know yet. */
export const { send: sendWaitingHealthSessions, keepSending: keepSendingHealthSessions } =
  createSender('Completed contents', sendRound);

/**
 * Keeps the note that a person, by default the current one, has done a content, and sends it as
 * soon as possible. After that, `completedHealthSessionInstances` has it.
 */
export async function completeHealthSession(
  request: CreateHealthSessionRequest,
  owner?: string | null,
): Promise<void> {
  const personId = owner === undefined ? await Authentication.getCurrentPersonId() : owner;
  if (!personId) throw new NoCurrentPersonError('Nobody is there who could have done it.');
  await outbox.add(request, personId);
  void sendWaitingHealthSessions();
}

export const deleteWaitingHealthSessions = () => clearForDeletion(outbox);
