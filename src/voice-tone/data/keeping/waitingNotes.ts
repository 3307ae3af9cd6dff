// Facts about conversations that wait for the service, which the queue doesn't store.

import * as v from 'valibot';

import { removePersonRecords } from '#platform/authentication';
import { createNotesById, createRefusalRecord } from '#platform/outbox';
import { localTimeOffsetAt } from '#platform/utilities';

const OFFSETS = 'voiceTone.offsets';
const REFUSALS = 'voiceTone.refusals';

const offsets = createNotesById(OFFSETS, v.number());
const refusals = createRefusalRecord(REFUSALS);

interface Conversation {
  sessionId: string;
  startTime: string;
}

/**
 * Stores the time zone's offset of a conversation, before the phone moves elsewhere. The first
 * value stays.
 */
export const noteOffset = ({ sessionId, startTime }: Conversation): Promise<void> =>
  offsets.change(sessionId, (noted) => noted ?? localTimeOffsetAt(startTime));

export const readOffset = async ({ sessionId, startTime }: Conversation): Promise<number> =>
  (await offsets.read(sessionId)) ?? localTimeOffsetAt(startTime);

export const noteRefusal = refusals.note;

/** Deletes the stored facts, when the conversation no longer waits. */
export async function forgetNotes(sessionId: string): Promise<void> {
  await Promise.all([offsets.change(sessionId, () => undefined), refusals.forget(sessionId)]);
}

export async function forgetAllNotes(): Promise<void> {
  await Promise.all([OFFSETS, REFUSALS].map(removePersonRecords));
}
