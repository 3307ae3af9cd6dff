import { DateTime } from 'luxon';
import * as v from 'valibot';

import { forgetWaitingWorkout } from '#activity';
import {
  activitySessionDomain,
  activitySessionModificationDelete,
  noteDeletedWorkout,
  updateDataSiloPostSessionMutation,
  workoutStorage,
} from '#activity/data';
import { manualDeleteActivitySession } from '#biometrics/requests';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import { updateLabsForManualSession } from '#programs';

import { endWaitingRecord } from './changeWaitingRecord';
import { createOrUpdateLiveWorkoutSession } from './createOrUpdateLiveWorkoutSession';
import { racedGetActivitySessionBasicInfo } from './sessionRequests';

/** The sessions to delete from the service, which may or may not have them. */
const outbox = createOutbox({
  name: 'discardedLiveWorkouts',
  content: v.string(),
  storage: workoutStorage,
});

async function deleteSession(
  { content: sessionID }: OutboxItem<string>,
  mayGoOn: () => Promise<boolean>,
): Promise<'keep' | 'refused' | void> {
  // A waiting record, or a call that is still under way, could bring the session back.
  await Promise.all([endWaitingRecord(sessionID), forgetWaitingWorkout(sessionID)]);
  await createOrUpdateLiveWorkoutSession(sessionID, () => null);
  const stored = await racedGetActivitySessionBasicInfo(sessionID);
  // The service doesn't find another person's session, so this waits for the right person.
  if (!(await mayGoOn())) return 'keep';
  if (stored === 'Unclear') return 'refused';
  if (!stored) return;
  await manualDeleteActivitySession({ id: stored.id, version: stored.version });
  const start = DateTime.fromISO(stored.startTime);
  updateDataSiloPostSessionMutation(start);
  updateLabsForManualSession(start, activitySessionDomain, activitySessionModificationDelete);
}

export async function noteDiscardedWorkout(sessionID: string, personId?: string): Promise<void> {
  await outbox.add(sessionID, personId);
  noteDeletedWorkout(sessionID);
}

/** Hides the current person's discarded workouts from all lists. */
export async function hideDiscardedWorkouts(personId: string): Promise<void> {
  const { items } = await outbox.read(personId);
  for (const { content } of items) noteDeletedWorkout(content);
}

/** Deletes the current person's discarded workouts. Rejects if one has to wait. */
export async function deleteDiscardedWorkouts(): Promise<void> {
  await outbox.send(deleteSession);
}
