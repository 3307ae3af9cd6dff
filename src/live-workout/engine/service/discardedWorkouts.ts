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

/** The sessions of which nothing is to stay, though the service may have them. */
const outbox = createOutbox({
  name: 'discardedLiveWorkouts',
  content: v.string(),
  storage: workoutStorage,
});

async function deleteSession(
  { content: sessionID }: OutboxItem<string>,
  mayGoOn: () => Promise<boolean>,
): Promise<'keep' | 'refused' | void> {
  // What waits, or a call that is still under way, could bring it back.
  await Promise.all([endWaitingRecord(sessionID), forgetWaitingWorkout(sessionID)]);
  await createOrUpdateLiveWorkoutSession(sessionID, () => null);
  const stored = await racedGetActivitySessionBasicInfo(sessionID);
  // Nobody else's session is found.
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

/** The current person's, which no list may show. */
export async function hideDiscardedWorkouts(personId: string): Promise<void> {
  const { items } = await outbox.read(personId);
  for (const { content } of items) noteDeletedWorkout(content);
}

/** The current person's. Rejects if one has to wait. */
export async function deleteDiscardedWorkouts(): Promise<void> {
  await outbox.send(deleteSession);
}
