import type { DataDeletionScope } from '#core/manifest';

import type { VbmDeletionResult } from '../records';

/**
 * Deletes a conversation from the phone, its queue and the service. It never rejects. Not built
 * yet: deletes nothing.
 */
export async function deleteSessionById(
  _sessionId: string,
  _telvoVersion?: string,
  _onCompletion?: () => void,
): Promise<VbmDeletionResult> {
  return { deletionStatus: 'failed', failureReason: 'internal' };
}

/** Not built yet: erases nothing. */
export async function eraseHistoricalLocalData(): Promise<void> {}

/** Not built yet: erases nothing. */
export async function eraseAllLocalData(): Promise<void> {}

// For the manifest. The scopes of other domains arrive too. Not built yet.

/** Nothing is uploaded from now on, until the deletion is through or was given up. */
export async function prepareForToneDeletion(_scope: DataDeletionScope): Promise<void> {}

/** The service has deleted its part. */
export async function deleteToneFromDevice(_scope: DataDeletionScope): Promise<void> {}

/** At a start: what became of a deletion that an earlier run had begun. */
export async function settleUnfinishedDeletion(): Promise<void> {}
