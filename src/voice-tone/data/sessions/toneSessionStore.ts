import * as v from 'valibot';

import { ToneSessionStore } from '#native';
import type { TimeWindow } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import type { VbmDeletionResult, VbmSegment, VbmSession } from '../records';
import { PhoneSessionSchema, readEach, SegmentSchema } from './schemas';

// Conversations that are stored on the phone.

const log = createLogger('ToneSessionStore');

/** The day's conversations, the earliest first, without segments. */
export async function getSessionsOfDay({ startTime, endTime }: TimeWindow): Promise<VbmSession[]> {
  const sessions = await ToneSessionStore.getSessions(
    startTime.toUTC().toISO() ?? '',
    endTime.plus(1).toUTC().toISO() ?? '',
  );
  return readEach(sessions, PhoneSessionSchema, 'A conversation on the phone');
}

/** A conversation without its segments. Rejects when there is none. */
export async function getSession(sessionId: string): Promise<VbmSession> {
  return v.parse(PhoneSessionSchema, await ToneSessionStore.getSession(sessionId));
}

export async function getSegmentsBySessionIdAndTime(sessionId: string): Promise<VbmSegment[]> {
  const segments = await ToneSessionStore.getSegmentsBySessionIdAndTime(sessionId);
  return readEach(segments, SegmentSchema, 'A stretch of speech on the phone');
}

/**
 * Deletes a conversation only from the phone and its queue, also if there is none. For all places,
 * see `deleteSessionById`.
 */
export async function deleteSession(sessionId: string): Promise<VbmDeletionResult> {
  try {
    await ToneSessionStore.deleteSession(sessionId);
    return { deletionStatus: 'deleted' };
  } catch (error) {
    log.error(`Session ${sessionId} stays on the phone: ${describeError(error)}`);
    return { deletionStatus: 'failed', failureReason: 'internal' };
  }
}

/** Schedules the upload of all conversations, for developers. */
export const scheduleUploadOfAllSessions = () => ToneSessionStore.scheduleUploadOfAllSessions();
