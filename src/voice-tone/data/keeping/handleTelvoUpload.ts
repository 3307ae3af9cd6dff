import { ToneSessionStore, type TelvoUploadEvent } from '#native';
import { Authentication, rememberPerson } from '#platform/authentication';
import { createLogger, debounceWrapper, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { toneDataChanged } from '../summaries';
import { settleUnfinishedDeletion } from './deletion';
import { unfinishedDeletions } from './unfinishedDeletions';
import { readId } from './uploadItem';
import { areUploadsRunning, upload } from './uploads';

const log = createLogger('VbmTELVOUpload');

/** Conversations are queued once they are analysed, so the first word of one is news too. */
const heardOf = new Set<string>();

const tellOfNews = debounceWrapper({
  function() {
    if (areUploadsRunning()) tellOfNews();
    else toneDataChanged('upload').catch((error: unknown) => log.error(describeError(error)));
  },
  durationMs: ONE_SECOND_MS,
  type: 'trailing',
});

/** A queue may not tell whose it is. But the phone shows it to nobody but its owner. */
async function findOwner({ personId, session }: TelvoUploadEvent): Promise<string | null> {
  if (personId) return personId;
  const isSamePerson = rememberPerson();
  const current = await Authentication.getCurrentPersonId();
  // Whatever it fails with, that isn't known, and the item comes again.
  const isTheirs = await ToneSessionStore.getSession(readId(session)).then(Boolean, () => false);
  return isTheirs && isSamePerson() ? current : null;
}

/** Stores a queued conversation and answers the queue. */
export async function handleTelvoUpload(event: TelvoUploadEvent): Promise<void> {
  const { queueItemId, session } = event;
  const personId = await findOwner(event);
  // It comes again.
  if (!personId) return;
  const result = await upload({ queueItemId, personId, session });
  if (!result || (await Authentication.getCurrentPersonId()) !== personId) return;

  if (result.status === 'SUCCESS' || !heardOf.has(queueItemId)) tellOfNews();
  heardOf.add(queueItemId);

  const { items, notes } = await unfinishedDeletions.read(personId);
  if (items.length > 0 || notes) await settleUnfinishedDeletion();
}
