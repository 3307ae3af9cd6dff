import * as v from 'valibot';

import { Authentication } from '#platform/authentication';
import {
  clearForDeletion,
  createOutbox,
  NoCurrentPersonError,
  type OutboxItem,
} from '#platform/outbox';
import { ResponseNotOkError } from '#platform/signed-requests';
import { describeError, isRefusalForGood, ONE_MINUTE_MS } from '#platform/utilities';
import type { CreateHealthSessionRequest } from '#programs/health-sessions';

import { completedHealthSessionsDao, log, withoutWaiting } from '../objects';
import { createHealthSession } from '../services';

const CALLER = 'completeHealthSession';

const outbox = createOutbox<CreateHealthSessionRequest>({
  name: 'labHealthSessions',
  content: v.object({
    contentId: v.string(),
    contentVersion: v.string(),
    contentType: v.picklist([
      'WORKOUT',
      'RECIPE',
      'AI_WORKOUT',
      'SLEEP_SINGLE',
      'MINDFULNESS_SINGLE',
      'CHECK_IN_WORKOUT',
    ]),
    userTimeZone: v.string(),
    startDateTime: v.string(),
  }),
});

const isRefusedForGood = (error: unknown) =>
  error instanceof ResponseNotOkError && isRefusalForGood(error.status);

const sendWithoutWaiting = () =>
  withoutWaiting('What was completed is not sent', sendWaitingHealthSessions());

let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Nobody tells when a service is well again. */
function tryAgainLater(): void {
  clearTimeout(nextTry);
  nextTry = setTimeout(sendWithoutWaiting, ONE_MINUTE_MS);
}

/** Sends what the current person has done and the service doesn't know yet, until it does. */
export async function sendWaitingHealthSessions(): Promise<void> {
  let sent = 0;
  let isServiceIll = false;

  async function deliver({ personId, content }: OutboxItem<CreateHealthSessionRequest>) {
    try {
      await createHealthSession(CALLER, content, personId);
      sent += 1;
      return undefined;
    } catch (error) {
      log.warn(`The session of ${content.contentId} waits: ${describeError(error)}`);
      if (isRefusedForGood(error)) return 'refused';
      isServiceIll = true;
      return 'keep';
    }
  }

  await outbox.send(deliver);
  if (isServiceIll) tryAgainLater();
  if (sent > 0) await completedHealthSessionsDao.refreshDataFromCloud(CALLER);
}

/**
 * Keeps that its owner, by default the current person, has done a content, and sends it as soon as it
 * can. Then `completedHealthSessionInstances` has it.
 */
export async function completeHealthSession(
  request: CreateHealthSessionRequest,
  owner?: string | null,
): Promise<void> {
  const personId = owner === undefined ? await Authentication.getCurrentPersonId() : owner;
  if (!personId) throw new NoCurrentPersonError('Nobody is there who could have done it.');
  await outbox.add(request, personId);
  sendWithoutWaiting();
}

export const deleteWaitingHealthSessions = () => clearForDeletion(outbox);
