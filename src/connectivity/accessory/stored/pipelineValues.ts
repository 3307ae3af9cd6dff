// What a sync with the band leaves for the next one.

import { DataPipeline } from '#native';
import { RivuzePersistentStorage } from '#platform/utilities';

const CONTINUATION_KEY = 'DataPipelineContinuationToken';

/** Where the next sync goes on. Null before the first. */
export function getContinuationToken(): Promise<string | null> {
  return RivuzePersistentStorage.getItem(CONTINUATION_KEY);
}

export function setContinuationToken(token: string): Promise<void> {
  return RivuzePersistentStorage.setItem(CONTINUATION_KEY, token);
}

/** When the last sync began whose records have been uploaded. Null before the first. */
export async function getLastStoredAccessorySyncIso(): Promise<string | null> {
  const sync = await DataPipeline.getLastUploadedSync?.();
  return sync ? new Date(sync.syncStartMillis).toISOString() : null;
}
