import { DateTime } from 'luxon';

import { tellUIUpdateListeners } from './uiUpdates';

/**
 * Call it after whatever changes a person's conversations, and every screen follows. Not built yet:
 * caches and feed stay as they are.
 */
export async function toneDataChanged(_by: 'sync' | 'upload' | 'deletion'): Promise<void> {
  tellUIUpdateListeners(DateTime.now().toISO());
}
