import { ToneSessionStore, type TelvoUploadEvent } from '#native';
import { Authentication, rememberPerson } from '#platform/authentication';
import { createLogger, debounceWrapper, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { toneDataChanged } from '../summaries';
import { settleUnfinishedDeletion } from './deletion';
import { unfinishedDeletions } from './unfinishedDeletions';
import { readId } from './uploadItem';
import { areUploadsRunning, upload } from './uploads';

const log = createLogger('VbmTELVOUpload');

/**
 * Conversations that have been announced. They are queued once they are analyzed, so the first
 * event of one is news, too.
 */
const heardOf = new Set<string>();

const tellOfNews = debounceWrapper({
  function() {
    if (areUploadsRunning()) tellOfNews();
    else toneDataChanged('upload').catch((error: unknown) => log.error(describeError(error)));
  },
  durationMs: ONE_SECOND_MS,
  type: 'trailing',
});

/**
 * Finds the owner of a queued conversation. The queue may not name them, but the phone shows it
 * only to its owner.
 */
async function findOwner({ personId, session }: TelvoUploadEvent): Promise<string | null> {
  if (personId) return personId;
  const isSamePerson = rememberPerson();
  const current = await Authentication.getCurrentPersonId();
  // Any error means that the owner is unknown, and the item comes again.
  const isTheirs = await ToneSessionStore.getSession(readId(session)).then(Boolean, () => false);
  return isTheirs && isSamePerson() ? current : null;
}

/** Stores a queued conversation and answers the queue. */
export async function handleTelvoUpload(event: TelvoUploadEvent): Promise<void> {
  const { queueItemId, session } = event;
  const personId = await findOwner(event);
  // The item comes again later.
  if (!personId) return;
  const result = await upload({ queueItemId, personId, session });
  if (!result || (await Authentication.getCurrentPersonId()) !== personId) return;

  if (result.status === 'SUCCESS' || !heardOf.has(queueItemId)) tellOfNews();
  heardOf.add(queueItemId);

  const { items, notes } = await unfinishedDeletions.read(personId);
  if (items.length > 0 || notes) await settleUnfinishedDeletion();
}
