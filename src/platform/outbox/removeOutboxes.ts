import { Authentication } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';

import { isOutboxOf, removeFromOutboxes } from './createOutboxStorage';

/**
 * For a deletion of all data: whatever still waits for the current person, also what is no domain's
 * data, such as how far an upload has come. Their id stands in each key.
 */
export async function removeOutboxes(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return;
  await removeFromOutboxes(personId);
  // Those whose domain isn't loaded.
  const keys = await RivuzePersistentStorage.getAllKeys();
  const own = keys.filter((key) => isOutboxOf(key, personId));
  if (own.length > 0) await RivuzePersistentStorage.multiRemove(own);
}
