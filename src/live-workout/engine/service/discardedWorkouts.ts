import { DateTime } from 'luxon';
import * as v from 'valibot';

import { updateDataSiloPostSessionMutation } from '#activity/data';
import { manualDeleteActivitySession } from '#biometrics/requests';
import { createOutbox, type OutboxItem } from '#platform/outbox';

import { liveWorkoutStorage } from '../stored/storage';
import { createOrUpdateLiveWorkoutSession } from './createOrUpdateLiveWorkoutSession';
import { racedGetActivitySessionBasicInfo } from './sessionRequests';

/** The sessions of which nothing is to stay, though the service may have them. */
const outbox = createOutbox({
  name: 'discardedLiveWorkouts',
  content: v.string(),
  storage: liveWorkoutStorage,
});

async function deleteSession(
  { content: sessionID }: OutboxItem<string>,
  mayGoOn: () => Promise<boolean>,
): Promise<'keep' | void> {
  // A call that is still under way could bring it back.
  await createOrUpdateLiveWorkoutSession(sessionID, () => null);
  const stored = await racedGetActivitySessionBasicInfo(sessionID);
  // Nobody else's session is found.
  if (!(await mayGoOn())) return 'keep';
  if (!stored) return;
  await manualDeleteActivitySession({ id: stored.id, version: stored.version });
  updateDataSiloPostSessionMutation(DateTime.fromISO(stored.startTime));
}

export async function noteDiscardedWorkout(sessionID: string, personId?: string): Promise<void> {
  await outbox.add(sessionID, personId);
}

/** The current person's. Rejects if one has to wait. */
export async function deleteDiscardedWorkouts(): Promise<void> {
  await outbox.send(deleteSession);
}
