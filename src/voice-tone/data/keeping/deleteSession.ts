import {
  createTemporaryMeshLineClientForPersonId,
  type HealthDataClient,
} from '#platform/health-data';
import type { OutboxItem } from '#platform/outbox';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import type { VbmDeletionResult } from '../records';
import {
  countTimeout,
  deleteSession,
  deleteVbmSession,
  getSession,
  getTelvoVersion,
  isTimeout,
} from '../sessions';
import { conversationDeleted } from '../summaries';
import { unfinishedDeletions } from './unfinishedDeletions';
import { isUploading } from './uploads';
import { forgetNotes } from './waitingNotes';

const log = createLogger('NetworkClients');

const TIMEOUT_METRIC = 'TelvoDeleteVbmSessionTimeout';

type Deletion = OutboxItem<{ sessionId: string }>;

const strikeOff = ({ id, personId }: Deletion) =>
  unfinishedDeletions.update(
    (contents) => ({ ...contents, items: contents.items.filter((one) => one.id !== id) }),
    personId,
  );

/**
 * Deletes a conversation from the service, and answers whether it's gone. Rejects without an
 * answer.
 */
async function deleteFromService(
  sessionId: string,
  knownVersion: string | undefined,
  client: HealthDataClient,
): Promise<boolean> {
  async function tryWith(version: string): Promise<boolean> {
    try {
      const { data, errors } = await deleteVbmSession({ id: sessionId, version }, client);
      return data !== undefined && errors.length === 0;
    } catch (error) {
      if (isTimeout(error)) throw error;
      // The answer may have been lost, so the service is asked again.
      return false;
    }
  }

  if (knownVersion !== undefined && (await tryWith(knownVersion))) return true;
  // The conversation may have changed since, or be gone.
  const version = await getTelvoVersion(sessionId, client);
  if (version === undefined) return true;
  if (version !== knownVersion && (await tryWith(version))) return true;
  log.error(`DeleteVbmSession failed to delete session ${sessionId} in TELVO.`);
  return false;
}

/**
 * Whether the service has the conversation. One that the phone doesn't have must have come from the
 * service.
 */
const isKnownToService = (sessionId: string) =>
  getSession(sessionId).then(
    ({ mlisUploadState }) => mlisUploadState === 'Uploaded',
    () => true,
  );

async function askService(
  { personId, content: { sessionId } }: Deletion,
  telvoVersion: string | undefined,
): Promise<'deleted' | 'failed' | 'unanswered'> {
  if (await isKnownToBeOffline()) {
    log.warn('NetworkClients.deleteSessionById failed to delete from TELVO - no internet.');
    return 'failed';
  }
  try {
    const client = createTemporaryMeshLineClientForPersonId(personId);
    return (await deleteFromService(sessionId, telvoVersion, client)) ? 'deleted' : 'failed';
  } catch (error) {
    log.error(`Deletion for session ${sessionId} from TELVO failed. ${describeError(error)}`);
    countTimeout(TIMEOUT_METRIC, error);
    return isTimeout(error) ? 'unanswered' : 'failed';
  }
}

async function deleteEverywhere(
  deletion: Deletion,
  telvoVersion: string | undefined,
): Promise<VbmDeletionResult> {
  const { sessionId } = deletion.content;
  const isStored = telvoVersion !== undefined || (await isKnownToService(sessionId));
  const onPhone = await deleteSession(sessionId);
  await forgetNotes(sessionId);
  // An upload that is running deletes the conversation as soon as it has a version.
  if (isUploading(sessionId)) return onPhone;

  const outcome = await askService(deletion, telvoVersion);
  // The conversation may be gone, or was never uploaded unless that answer was lost. The deletion
  // stays stored, and is checked after the next sync or start.
  if (outcome === 'unanswered' || (outcome === 'failed' && !isStored)) return onPhone;

  // The person is told of the failure and can decide again, so the stored deletion is removed.
  await strikeOff(deletion);
  if (outcome === 'deleted' || onPhone.deletionStatus === 'failed') return onPhone;
  return { deletionStatus: 'failed', failureReason: 'network' };
}

/** Deletes a conversation from the phone, its queue and the service. It never rejects. */
export async function deleteSessionById(
  sessionId: string,
  telvoVersion?: string,
  onCompletion?: () => void,
): Promise<VbmDeletionResult> {
  let result: VbmDeletionResult = { deletionStatus: 'failed', failureReason: 'internal' };
  try {
    // The deletion is stored first, so that it is carried out even after an interruption.
    result = await deleteEverywhere(await unfinishedDeletions.add({ sessionId }), telvoVersion);
    if (result.deletionStatus === 'deleted') conversationDeleted(sessionId);
  } catch (error) {
    log.error(`Session ${sessionId} was not deleted: ${describeError(error)}`);
  }
  vbmCounterMetricsRecorder.recordCounter(TIMEOUT_METRIC, 'ErrorRate', 0);
  onCompletion?.();
  return result;
}

/** Finishes a deletion that was interrupted, or whose conversation was being uploaded. */
export async function finishDeletion({
  personId,
  content: { sessionId },
}: Deletion): Promise<'keep' | void> {
  if (isUploading(sessionId)) return 'keep';
  const client = createTemporaryMeshLineClientForPersonId(personId);
  const { deletionStatus } = await deleteSession(sessionId);
  const isGone = await deleteFromService(sessionId, undefined, client);
  if (!isGone || deletionStatus === 'failed') return 'keep';
  conversationDeleted(sessionId);
  return undefined;
}
