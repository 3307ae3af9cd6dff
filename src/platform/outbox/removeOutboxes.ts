import { Authentication } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';

import { isOutboxOf, removeFromOutboxes } from './createOutboxStorage';

/**
 * Deletes everything that waits for the current person, for a deletion of all data. This includes
 * data of no domain, such as the progress of an upload. Each key contains the person's id.
 */
export async function removeOutboxes(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return;
  await removeFromOutboxes(personId);
  // These keys include the outboxes whose domains aren't loaded.
  const keys = await RivuzePersistentStorage.getAllKeys();
  const own = keys.filter((key) => isOutboxOf(key, personId));
  if (own.length > 0) await RivuzePersistentStorage.multiRemove(own);
}
