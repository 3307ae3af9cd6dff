import type { TimeWindow } from '#platform/relative-time';

import type { VbmDeletionResult, VbmSegment, VbmSession } from '../records';

// What the phone has by itself.

/** The day's, the earliest first, with their segments. Not built yet: there are none. */
export async function getSessionsOfDay(_day: TimeWindow): Promise<VbmSession[]> {
  return [];
}

/** Without segments, with its upload state. Rejects when there is none. Not built yet. */
export async function getSession(sessionId: string): Promise<VbmSession> {
  throw new Error(`Cannot find session ${sessionId}.`);
}

/** Not built yet: no session has any. */
export async function getSegmentsBySessionIdAndTime(_sessionId: string): Promise<VbmSegment[]> {
  return [];
}

/** On the phone alone, and from the queue: see `deleteSessionById`. Not built yet: deletes nothing. */
export async function deleteSession(_sessionId: string): Promise<VbmDeletionResult> {
  return { deletionStatus: 'failed', failureReason: 'internal' };
}

/** For developers. Not built yet. */
export async function scheduleUploadOfAllSessions(): Promise<void> {}
