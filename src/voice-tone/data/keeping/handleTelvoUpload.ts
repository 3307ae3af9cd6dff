import type { TelvoUploadEvent } from '#native';
import { Authentication } from '#platform/authentication';
import { createLogger, debounceWrapper, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { toneDataChanged } from '../summaries';
import { settleUnfinishedDeletion } from './deletion';
import { unfinishedDeletions } from './unfinishedDeletions';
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

/** Stores a queued conversation and answers the queue. */
export async function handleTelvoUpload(event: TelvoUploadEvent): Promise<void> {
  const { queueItemId, session } = event;
  const personId = event.personId ?? (await Authentication.getCurrentPersonId());
  // It comes again.
  if (!personId) return;
  const result = await upload({ queueItemId, personId, session });
  if (!result || (await Authentication.getCurrentPersonId()) !== personId) return;

  if (result.status === 'SUCCESS' || !heardOf.has(queueItemId)) tellOfNews();
  heardOf.add(queueItemId);

  const { items, notes } = await unfinishedDeletions.read(personId);
  if (items.length > 0 || notes) await settleUnfinishedDeletion();
}
