// Remembers which workout's page is open, so that it's loaded again after a sync.

import { describeError, Log, RivuzePersistentStorage } from '#platform/utilities';

const KEY = 'CURRENT_VIEWING_ACTIVITY_DETAILS_PAGE_KEY';

function logFailure(error: unknown) {
  Log.warn('ActivitySessionDetails', `The open session isn't noted: ${describeError(error)}`);
}

export function setCurrentViewingActivityDetailsPages(sessionId: string): void {
  RivuzePersistentStorage.setItem(KEY, sessionId).catch(logFailure);
}

export function getCurrentViewingActivityDetailsPages(): Promise<string | null> {
  return RivuzePersistentStorage.getItem(KEY);
}

export function resetCurrentViewingActivityDetailsPages(): void {
  RivuzePersistentStorage.removeItem(KEY).catch(logFailure);
}
