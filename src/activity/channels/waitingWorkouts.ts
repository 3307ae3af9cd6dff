// The native side says each thing once and hears no answer. So what it says of a workout is
// written down, and waits for the service across restarts.

import { onAppStateChange } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import { clearForDeletion, createOutbox } from '#platform/outbox';
import { createLogger, describeError, isAppActive, onInternetReachable } from '#platform/utilities';

import { WorkoutSessionEvent, type ActivityWorkoutSessionEvent } from './converters';
import { isFinalFailure, sendWorkoutSessionEvent } from './workoutEvents';

const log = createLogger('ActivityChannels');

const outbox = createOutbox({ name: 'activityWorkoutEvents', content: WorkoutSessionEvent });

async function sendWaitingWorkouts(): Promise<void> {
  // A change must not overtake the message that creates its workout.
  const heldBack = new Set<string>();

  await outbox.send(async ({ content: event }, mayGoOn) => {
    if (heldBack.has(event.session.id)) return 'keep';
    try {
      return await sendWorkoutSessionEvent(event, mayGoOn);
    } catch (error) {
      if (isFinalFailure(error)) return log.error(`A workout is refused: ${describeError(error)}`);

      log.warn(`A workout waits: ${describeError(error)}`);
      heldBack.add(event.session.id);
      return 'keep';
    }
  });
}

export async function handleWorkoutSessionEvent(event: ActivityWorkoutSessionEvent): Promise<void> {
  await outbox.add(event);
  await sendWaitingWorkouts();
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

export const deleteWaitingWorkouts = () => clearForDeletion(outbox);
