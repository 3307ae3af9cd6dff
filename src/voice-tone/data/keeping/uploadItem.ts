import * as v from 'valibot';

import {
  QueuedToneSessionSchema,
  type QueuedToneSession,
  type TelvoUploadEvent,
  type TelvoUploadResult,
} from '#native';
import { Authentication } from '#platform/authentication';
import {
  createTemporaryMeshLineClientForPersonId,
  isRefusedForGood,
  MeshLineError,
  type GraphQLErrorEntry,
} from '#platform/health-data';
import { createMetrics } from '#platform/metrics';
import {
  createLogger,
  getErrorCode,
  isKnownToBeOffline,
  isYoungerThan,
  ONE_DAY_MS,
  ONE_SECOND_MS,
  toError,
} from '#platform/utilities';

import { deleteSession, getSession, uploadVbmSession } from '../sessions';
import { createPutVbmSessionInput } from './createPutVbmSessionInput';
import { erasedUntil, unfinishedDeletions } from './unfinishedDeletions';
import { forgetNotes, noteOffset, noteRefusal, readOffset } from './waitingNotes';

const UPLOAD_LIMIT_MS = 20 * ONE_SECOND_MS;

const log = createLogger('VbmTELVOUpload');
const { decorateAsync } = createMetrics({ serviceName: 'VBMTELVOQueries' });

type Outcome = Pick<TelvoUploadResult, 'status' | 'message'> & { version?: string };

const SKIPPED: Outcome = { status: 'SUCCESS', message: '' };
const later = (message: string): Outcome => ({ status: 'NO_NETWORK', message });

const isCurrent = async (personId: string) =>
  (await Authentication.getCurrentPersonId()) === personId;

const isGoneFromPhone = (sessionId: string) =>
  getSession(sessionId).then(
    () => false,
    (error: unknown) => getErrorCode(error) === 'UNKNOWN_SESSION',
  );

/** Why the conversation can't be sent now, or needn't be sent at all. */
async function findObstacle(personId: string, sessionId: string, startTime: string) {
  const wait = later("It waits for its person's return.");
  if (!(await isCurrent(personId))) return wait;
  const isGone = await isGoneFromPhone(sessionId);
  // Other people must not ask: the phone would tell them that there is no such conversation.
  if (!(await isCurrent(personId))) return wait;

  const { items, notes } = await unfinishedDeletions.read(personId);
  if (notes) return later('A deletion is under way.');

  // The conversation was still under analysis when all were erased.
  const isErased = Date.parse(startTime) <= Date.parse(erasedUntil.get(personId) ?? '');
  if (isErased) await deleteSession(sessionId);
  if (isGone || isErased || items.some(({ content }) => content.sessionId === sessionId)) {
    log.info(`Session ${sessionId} was deleted meanwhile`);
    return SKIPPED;
  }
  return (await isKnownToBeOffline()) ? later('There is no network.') : undefined;
}

const PATIENCE_MS = 30 * ONE_DAY_MS;

/** When the service last accepted a conversation in this run. */
let lastTaken = 0;

/**
 * Whether the error means that the id is known. A service has the error's name beside its message,
 * or among its extensions.
 */
const isAboutKnownId = ({ name, extensions }: GraphQLErrorEntry) =>
  [name, extensions?.code].includes('DuplicateEntryError');

async function send(item: QueuedToneSession, personId: string) {
  // The request uses this person's token, even if somebody else is current by the time it's sent.
  const client = createTemporaryMeshLineClientForPersonId(personId);
  const input = createPutVbmSessionInput(item, await readOffset(item));
  const { data, errors } = await uploadVbmSession(input, client, UPLOAD_LIMIT_MS);
  if (data && errors.length === 0) {
    lastTaken = Date.now();
    return data.putVbmSession.sessionOutput.version;
  }

  // The conversation is already stored, because the last answer was lost.
  if (errors.some(isAboutKnownId)) return '';
  const message = errors[0]?.message ?? 'The service gave no answer.';
  throw new MeshLineError(message, { graphQLErrors: errors });
}

async function store(item: QueuedToneSession, personId: string): Promise<Outcome> {
  const { sessionId, sessionSubtype, startTime, utterances } = item;
  const obstacle = await findObstacle(personId, sessionId, startTime);
  if (obstacle) return obstacle;

  const isNothing = utterances.length === 0 && sessionSubtype !== 'VbmManual';
  log.info(
    `${isNothing ? 'Not creating TELVO session (will fake TELVO upload SUCCESS message)' : 'Creating TELVO session'} with data: sessionId: ${sessionId}, subType: ${sessionSubtype}, startTime: ${startTime}, utteranceCount: ${utterances.length}`,
  );
  if (isNothing) return SKIPPED;
  return { status: 'SUCCESS', message: 'SUCCESS', version: await send(item, personId) };
}

async function explain(
  failure: unknown,
  { sessionId, startTime = '' }: { sessionId: string; startTime?: string },
): Promise<Outcome> {
  const { message } = toError(failure);
  // If the service accepts no other conversation either, the fault may be its own, but not for
  // months.
  const mayBeAtFault =
    isYoungerThan(lastTaken, ONE_DAY_MS) || Date.now() - Date.parse(startTime) > PATIENCE_MS;
  const isAtFault = isRefusedForGood(failure) && mayBeAtFault;
  if (isAtFault && (await noteRefusal(sessionId)) === 'final') {
    return { status: 'REJECT', message };
  }
  return (await isKnownToBeOffline()) ? later(message) : { status: 'FAILURE', message };
}

async function decide({ personId, session }: Required<TelvoUploadEvent>): Promise<Outcome> {
  const parsed = v.safeParse(QueuedToneSessionSchema, session);
  if (!parsed.success) {
    const place = v.getDotPath(parsed.issues[0]) ?? 'its root';
    // The conversation is kept, because a later version may be able to read it.
    return { status: 'FAILURE', message: `It can't be read at ${place}.` };
  }
  const item = parsed.output;
  const outcome = await store(item, personId).catch((error: unknown) => explain(error, item));
  if (outcome.status === 'SUCCESS') await forgetNotes(item.sessionId);
  else if (await isCurrent(personId)) await noteOffset(item);
  return outcome;
}

export const readId = (session: unknown) =>
  v.parse(v.fallback(v.object({ sessionId: v.string() }), { sessionId: '' }), session).sessionId;

/** Stores a queued conversation in its person's record, at most once. It never rejects. */
export const uploadItem = decorateAsync('uploadItem')(async (
  event: Required<TelvoUploadEvent>,
): Promise<TelvoUploadResult> => {
  const { queueItemId, session } = event;
  const sessionId = readId(session);
  const outcome = await decide(event).catch((error: unknown) => explain(error, { sessionId }));
  if (outcome.status !== 'SUCCESS') {
    log.warn(`Item ${queueItemId} is answered ${outcome.status}: ${outcome.message}`);
  }
  return { queueItemId, sessionId, version: '', ...outcome };
});
