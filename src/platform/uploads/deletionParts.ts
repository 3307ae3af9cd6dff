// A deletion has two parts, the cloud's and the phone's. A kill may come at any time: a note tells the
// next start which part was under way, so that nothing that waits on the phone brings data back.

import * as v from 'valibot';

import { AppDeletionScope, deleteAppData } from '#core/data-deletion';
import {
  Authentication,
  createPersonCheck,
  PersonChangedError,
  rememberPerson,
} from '#platform/authentication';
import {
  createLogger,
  createRetryingStorage,
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  readStoredJson,
  timeout,
  TimeoutError,
} from '#platform/utilities';

import { disguise, noteDeletion } from './lastDeletion';

/** Somebody waits before the splash page. */
const ANSWER_LIMIT_MS = 20 * ONE_SECOND_MS;
/** It loads nearly all domains, and hardly anybody ever waits for it. */
const PHONE_LIMIT_MS = 30 * ONE_SECOND_MS;

const log = createLogger('Uploads');

/** This run finishes it itself, unless its person leaves meanwhile. */
let underWay: { startedAt: number; isSamePerson: () => boolean } | undefined;

const UnfinishedDeletion = v.object({
  scope: v.enum(AppDeletionScope),
  /** In epoch milliseconds. The cloud knows it by this time. */
  startedAt: v.number(),
  /** The cloud has said that it deletes its part. */
  isAccepted: v.boolean(),
});
type UnfinishedDeletion = v.InferOutput<typeof UnfinishedDeletion>;

/** A full phone deletes, too. */
const storage = createRetryingStorage();
const keyOf = (personId: string) => `unfinishedDeletion:${disguise(personId)}`;

const note = (personId: string, deletion: UnfinishedDeletion) =>
  storage.setItem(keyOf(personId), JSON.stringify(deletion));
const forget = (personId: string) => storage.removeItem(keyOf(personId));

async function noteAcceptance(personId: string, deletion: UnfinishedDeletion): Promise<void> {
  if (deletion.scope === 'All') await noteDeletion(personId, deletion.startedAt);
  await note(personId, { ...deletion, isAccepted: true });
}

export async function deleteInCloud(
  scope: AppDeletionScope,
  deleteData: (startedAt: number) => Promise<void>,
): Promise<void> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  const deletion = { scope, startedAt: Date.now(), isAccepted: false };
  underWay = { startedAt: deletion.startedAt, isSamePerson };
  if (personId) await note(personId, deletion);
  try {
    await deleteData(deletion.startedAt);
  } catch (error) {
    // For who has left, it may have been accepted all the same.
    if (personId && isSamePerson()) await forget(personId);
    throw error;
  }
  if (personId) await noteAcceptance(personId, deletion);
}

/**
 * The phone's part: all that it holds of the current person. After a failure, no later start tries it
 * again, as that would also take what has been recorded by then.
 */
export async function deleteOnPhone(scope: AppDeletionScope): Promise<void> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  if (!isSamePerson()) throw new PersonChangedError('The person has changed meanwhile.');
  try {
    await deleteAppData(scope);
  } catch (error) {
    // Who has left finds it done when they are back.
    if (personId && isSamePerson()) await forget(personId);
    throw error;
  }
  if (personId) await forget(personId);
}

/** Without an answer it isn't: what the phone has may be the only copy. */
async function isKnownToCloud(personId: string, { startedAt }: UnfinishedDeletion) {
  try {
    const { MorvaClient } = await import('#platform/privacy-client');
    const asked = MorvaClient.getInstance().getDataDeletionExecutions(personId);
    const { edges } = await timeout(asked, ANSWER_LIMIT_MS);
    // To the second, as services round.
    return edges.some(
      ({ initiationTime }) => Math.abs(Date.parse(initiationTime) - startedAt) < ONE_SECOND_MS,
    );
  } catch (error) {
    log.warn(`Nobody knows whether the cloud has deleted its part: ${describeError(error)}`);
    return false;
  }
}

async function finish(areDomainsReady: Promise<unknown>): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const personId = await Authentication.getCurrentPersonId();
  const deletion = personId && (await readStoredJson(keyOf(personId), UnfinishedDeletion, storage));
  if (!deletion) return;
  if (deletion.startedAt === underWay?.startedAt && underWay.isSamePerson()) return;

  if (!deletion.isAccepted) {
    if (!(await isKnownToCloud(personId, deletion))) return forget(personId);
    await noteAcceptance(personId, deletion);
  }
  await areDomainsReady;
  ensureSamePerson();
  log.info(`The phone deletes its part of ${deletion.scope}, which was cut short`);
  try {
    await timeout(deleteOnPhone(deletion.scope), PHONE_LIMIT_MS);
  } catch (error) {
    // Home shows now. What is recorded from here on isn't for the next start to delete.
    if (error instanceof TimeoutError) await forget(personId);
    throw error;
  }
}

const inTurn = createSerialQueue();

/**
 * For each start, and for a person who comes back: finishes what a kill has cut short, before anything
 * of theirs shows or is sent.
 */
export const finishDeletion = (areDomainsReady: Promise<unknown> = Promise.resolve()) =>
  inTurn(() => finish(areDomainsReady));
