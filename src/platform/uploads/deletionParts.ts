// Deletions have two parts, the cloud's and the phone's. A kill may come at any time, so a note
// tells the next start which part was running. Otherwise, data that waits on the phone could bring
// deleted data back.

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

/** The limit for the cloud's answer, because somebody is waiting at the splash page. */
const CLOUD_LIMIT_MS = 20 * ONE_SECOND_MS;
/**
 * The limit for the phone's part. It loads nearly all domains, and people rarely have to wait for
 * it.
 */
const PHONE_LIMIT_MS = 30 * ONE_SECOND_MS;

const log = createLogger('Uploads');

/** A deletion that this run will finish itself, unless its person leaves meanwhile. */
let underWay: { startedAt: number; isSamePerson: () => boolean } | undefined;

const UnfinishedDeletion = v.object({
  scope: v.enum(AppDeletionScope),
  /** When the deletion began, in epoch milliseconds. The cloud identifies it by this time. */
  startedAt: v.number(),
  /** Whether the cloud has accepted the deletion. */
  isAccepted: v.boolean(),
});
type UnfinishedDeletion = v.InferOutput<typeof UnfinishedDeletion>;

/** Deletions also have to work on a full phone. */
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
    // If the person has left, the cloud may still have accepted the deletion, so the note stays.
    if (personId && isSamePerson()) await forget(personId);
    throw error;
  }
  if (personId) await noteAcceptance(personId, deletion);
}

/**
 * Does the phone's part: deletes all its data of the current person. After a failure, no later
 * start repeats this, because it would also delete newer data.
 */
export async function deleteOnPhone(scope: AppDeletionScope): Promise<void> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  if (!isSamePerson()) throw new PersonChangedError('The person has changed meanwhile.');
  try {
    await deleteAppData(scope);
  } catch (error) {
    // If the person has left, the note stays until they return.
    if (personId && isSamePerson()) await forget(personId);
    throw error;
  }
  if (personId) await forget(personId);
}

/**
 * Whether the cloud knows the deletion. Without an answer it's false, because the phone may have
 * the only copy of the data.
 */
async function isKnownToCloud(personId: string, { startedAt }: UnfinishedDeletion) {
  try {
    const { MorvaClient } = await import('#platform/privacy-client');
    const asked = MorvaClient.getInstance().getDataDeletionExecutions(personId);
    const { edges } = await timeout(asked, CLOUD_LIMIT_MS);
    // The times are compared to the second, because services round them.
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
    // Home shows by now, so the next start must not delete newer data.
    if (error instanceof TimeoutError) await forget(personId);
    throw error;
  }
}

const inTurn = createSerialQueue();

/**
 * Finishes a deletion that a kill has interrupted, before any of the person's data shows or is
 * sent. Call it at each start, and when a person returns.
 */
export const finishDeletion = (areDomainsReady: Promise<unknown> = Promise.resolve()) =>
  inTurn(() => finish(areDomainsReady));
