// The native side says each thing once and hears no answer. So what it says of a workout is
// written down, and waits for the service across restarts.

import { onAppStateChange } from '#native';
import { rememberPerson, subscribeToPersonChange } from '#platform/authentication';
import { clearForDeletion, createOutbox, NoCurrentPersonError } from '#platform/outbox';
import { createLogger, describeError, isAppActive, onInternetReachable } from '#platform/utilities';

import { WorkoutSessionEvent, type ActivityWorkoutSessionEvent } from './converters';
import { isFinalFailure, sendWorkoutSessionEvent } from './workoutEvents';

const log = createLogger('ActivityChannels');

const outbox = createOutbox({ name: 'activityWorkoutEvents', content: WorkoutSessionEvent });

const logFailure = (error: unknown) => log.error(describeError(error));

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
  const isSamePerson = rememberPerson();
  try {
    await outbox.add(event);
  } catch (error) {
    if (error instanceof NoCurrentPersonError) throw error;
    // A phone that is full may have a network all the same.
    log.warn(`A workout can't be kept: ${describeError(error)}`);
    // First, as this may change one that still waits.
    await sendWaitingWorkouts().catch(logFailure);
    if (!isSamePerson()) throw error;
    return sendWorkoutSessionEvent(event, async () => isSamePerson());
  }
  await sendWaitingWorkouts();
}

/** Now, and whenever there's a new chance. For the life of the application. */
export function keepSendingWaitingWorkouts(): void {
  const send = () => void sendWaitingWorkouts().catch(logFailure);

  send();
  subscribeToPersonChange(send);
  onInternetReachable(send);
  onAppStateChange(() => isAppActive() && send());
}

export const deleteWaitingWorkouts = () => clearForDeletion(outbox);
