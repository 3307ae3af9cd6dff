// The native side says each thing once and hears no answer. So what it says of a workout is
// written down, and waits for the service across restarts.

import { onAppStateChange } from '#native';
import { Authentication, subscribeToPersonChange } from '#platform/authentication';
import { clearForDeletion, createOutbox, NoCurrentPersonError } from '#platform/outbox';
import {
  createCustomError,
  createLogger,
  createSerialQueue,
  describeError,
  isAppActive,
  onInternetReachable,
  retry,
} from '#platform/utilities';

import { WorkoutSessionEvent, type ActivityWorkoutSessionEvent } from './converters';
import { isOutdated, isRefused, sendWorkoutSessionEvent } from './workoutEvents';

/** It waits all the same, as long as the application runs. */
const WorkoutNotWrittenError = createCustomError('WorkoutNotWrittenError');

const log = createLogger('ActivityChannels');

const outbox = createOutbox({ name: 'activityWorkoutEvents', content: WorkoutSessionEvent });
const inTurn = createSerialQueue();

async function sendWaitingWorkouts(): Promise<void> {
  // A change must not overtake the message that creates its workout.
  const heldBack = new Set<string>();

  await outbox.send(async ({ content: event }, mayGoOn) => {
    if (heldBack.has(event.session.id)) return 'keep';
    try {
      return await sendWorkoutSessionEvent(event, mayGoOn);
    } catch (error) {
      const reason = describeError(error);
      if (isOutdated(event, error)) return log.warn(`A change came too late: ${reason}`);
      const wasRefused = isRefused(error);
      log.warn(`A workout waits: ${reason}`);
      // A change that is refused may be wrong, and the next one right.
      if (event.type === 'Create' || !wasRefused) heldBack.add(event.session.id);
      return wasRefused ? 'refused' : 'keep';
    }
  });
}

/** For its owner, or else the current person. Rejects while a full phone has it in memory alone. */
export async function handleWorkoutSessionEvent(
  event: ActivityWorkoutSessionEvent,
  owner?: string | null,
): Promise<void> {
  const personId = owner === undefined ? await Authentication.getCurrentPersonId() : owner;
  if (!personId) throw new NoCurrentPersonError('Nobody is there who could have a workout.');
  // Only what can be read can be added to.
  const { id } = await inTurn(() => retry(() => outbox.add(event, personId)));
  await sendWaitingWorkouts();

  const { items } = await outbox.read(personId);
  if (outbox.isInMemoryOnly() && items.some((item) => item.id === id)) {
    throw new WorkoutNotWrittenError('The phone may be full.');
  }
}

/** Now, and whenever there's a new chance. For the life of the application. */
export function keepSendingWaitingWorkouts(): void {
  const send = () =>
    void sendWaitingWorkouts().catch((error: unknown) => log.error(describeError(error)));

  send();
  subscribeToPersonChange(send);
  onInternetReachable(send);
  onAppStateChange(() => isAppActive() && send());
}

export async function isWorkoutWaiting(sessionId: string): Promise<boolean> {
  const { items } = await outbox.read();
  return items.some(({ content }) => content.session.id === sessionId);
}

export async function removeWaitingWorkout(sessionId: string): Promise<void> {
  await outbox.update(({ items, ...contents }) => ({
    ...contents,
    items: items.filter(({ content }) => content.session.id !== sessionId),
  }));
}

export const deleteWaitingWorkouts = () => clearForDeletion(outbox);
