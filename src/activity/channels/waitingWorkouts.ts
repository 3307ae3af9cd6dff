// The native side says each thing once and hears no answer. So what it says of a workout is
// written down, and waits for the service across restarts.

import { onAppStateChange } from '#native';
import { Authentication, rememberPerson, subscribeToPersonChange } from '#platform/authentication';
import { clearForDeletion, createOutbox, NoCurrentPersonError } from '#platform/outbox';
import {
  createCustomError,
  createLogger,
  createSerialQueue,
  describeError,
  isAppActive,
  onInternetReachable,
} from '#platform/utilities';

import { WorkoutSessionEvent, type ActivityWorkoutSessionEvent } from './converters';
import { isFinalFailure, sendWorkoutSessionEvent } from './workoutEvents';

interface Told {
  event: ActivityWorkoutSessionEvent;
  personId: string;
}

/** It waits all the same, as long as the application runs. */
const WorkoutNotWrittenError = createCustomError('WorkoutNotWrittenError');

const log = createLogger('ActivityChannels');

const outbox = createOutbox({ name: 'activityWorkoutEvents', content: WorkoutSessionEvent });

/** What isn't in the outbox yet, oldest first. It stays here while the phone is full. */
let unwritten: readonly Told[] = [];
const inTurn = createSerialQueue();

const logFailure = (error: unknown) => log.error(describeError(error));

function createDelivery() {
  // A change must not overtake the message that creates its workout.
  const heldBack = new Set<string>();

  return async (event: ActivityWorkoutSessionEvent, mayGoOn: () => Promise<boolean>) => {
    if (heldBack.has(event.session.id)) return 'keep';
    try {
      return await sendWorkoutSessionEvent(event, mayGoOn);
    } catch (error) {
      if (isFinalFailure(error)) return log.error(`A workout is refused: ${describeError(error)}`);

      log.warn(`A workout waits: ${describeError(error)}`);
      heldBack.add(event.session.id);
      return 'keep';
    }
  };
}

async function sendWritten(): Promise<void> {
  const deliver = createDelivery();
  await outbox.send(({ content }, mayGoOn) => deliver(content, mayGoOn));
}

async function writeDown(): Promise<void> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  for (const told of unwritten.filter((one) => one.personId === personId)) {
    try {
      await outbox.add(told.event, told.personId);
    } catch (error) {
      // A phone that is full may have a network all the same.
      log.warn(`A workout can't be written down: ${describeError(error)}`);
      // First, as this may change one that still waits.
      await sendWritten().catch(logFailure);
      if (!isSamePerson()) return;
      const outcome = await createDelivery()(told.event, async () => isSamePerson());
      if (outcome === 'keep') return;
    }
    unwritten = unwritten.filter((one) => one !== told);
  }
}

async function sendWaitingWorkouts(): Promise<void> {
  await inTurn(writeDown);
  await sendWritten();
}

/** Rejects while a full phone has it in memory alone. */
export async function handleWorkoutSessionEvent(event: ActivityWorkoutSessionEvent): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) throw new NoCurrentPersonError('Nobody is there who could have a workout.');
  const told = { event, personId };
  unwritten = [...unwritten, told];
  await sendWaitingWorkouts();
  if (unwritten.includes(told)) throw new WorkoutNotWrittenError('The phone may be full.');
}

/** Now, and whenever there's a new chance. For the life of the application. */
export function keepSendingWaitingWorkouts(): void {
  const send = () => void sendWaitingWorkouts().catch(logFailure);

  send();
  subscribeToPersonChange(send);
  onInternetReachable(send);
  onAppStateChange(() => isAppActive() && send());
}

export async function isWorkoutWaiting(sessionId: string): Promise<boolean> {
  const { items } = await outbox.read();
  const events = [...unwritten.map(({ event }) => event), ...items.map(({ content }) => content)];
  return events.some(({ session }) => session.id === sessionId);
}

export async function removeWaitingWorkout(sessionId: string): Promise<void> {
  const isOther = ({ session }: ActivityWorkoutSessionEvent) => session.id !== sessionId;
  unwritten = unwritten.filter(({ event }) => isOther(event));
  await outbox.update(({ items, ...contents }) => ({
    ...contents,
    items: items.filter(({ content }) => isOther(content)),
  }));
}

export async function deleteWaitingWorkouts(): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  unwritten = unwritten.filter((told) => told.personId !== personId);
  await clearForDeletion(outbox);
}
