// Values that one sync with the band leaves for the next.

import { DataPipeline } from '#native';
import { RivuzePersistentStorage } from '#platform/utilities';

const CONTINUATION_KEY = 'DataPipelineContinuationToken';

/** Where the next sync continues. Null before the first. */
export function getContinuationToken(): Promise<string | null> {
  return RivuzePersistentStorage.getItem(CONTINUATION_KEY);
}

export function setContinuationToken(token: string): Promise<void> {
  return RivuzePersistentStorage.setItem(CONTINUATION_KEY, token);
}

export function removeContinuationToken(): Promise<void> {
  return RivuzePersistentStorage.removeItem(CONTINUATION_KEY);
}

/** When the last sync began whose records have been uploaded. Null if there is none. */
export async function getLastStoredAccessorySyncIso(): Promise<string | null> {
  const sync = await DataPipeline.getLastUploadedSync?.();
  return sync ? new Date(sync.syncStartMillis).toISOString() : null;
}
