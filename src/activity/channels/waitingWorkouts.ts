// The native side says each thing once and hears no answer. So what it says of a workout is
// written down, and waits for the service across restarts.

import * as v from 'valibot';

import { noteStoredWorkout, showWaitingWorkouts, workoutStorage } from '#activity/data';
import { CreateInput, type CreateActivitySessionInput } from '#biometrics/requests';
import { Authentication, rememberPerson } from '#platform/authentication';
import {
  clearForDeletion,
  createOutbox,
  createSender,
  NoCurrentPersonError,
} from '#platform/outbox';
import { findLastDeletion, finishDeletion, sendAroundDeletions } from '#platform/uploads';
import { createCustomError, createLogger, describeError, filterMap } from '#platform/utilities';

import { WorkoutSessionEvent, type ActivityWorkoutSessionEvent } from './converters';
import { isOutdated, isRefused, sendWorkoutSessionEvent } from './workoutEvents';

/**
 * Thrown when a workout can't be written down. It's still kept in memory while the application
 * runs.
 */
const WorkoutNotWrittenError = createCustomError('WorkoutNotWrittenError');

const log = createLogger('ActivityChannels');

const outbox = createOutbox({
  name: 'activityWorkoutEvents',
  content: WorkoutSessionEvent,
  storage: workoutStorage,
  // This takes seven seconds. After that, the workout is lost.
  readRetries: 3,
});

/** Also shows the waiting workouts in the lists of workouts. */
async function showWhatWaits(): Promise<void> {
  const isSamePerson = rememberPerson();
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return;
  const { items } = await outbox.read(personId);
  const sessions = new Map<string, object>();
  for (const { content } of items) {
    const { type, session } = content;
    const known = sessions.get(session.id);
    if (type === 'Create' || known) sessions.set(session.id, { ...known, ...session });
  }
  const readable = filterMap([...sessions.values()], (session) => {
    const parsed = v.safeParse(CreateInput, session);
    return parsed.success ? parsed.output : null;
  });
  if (isSamePerson()) showWaitingWorkouts('outbox', readable);
}

async function sendRound(interrupted: AbortSignal): Promise<{ waiting: number }> {
  // A change must not overtake the message that creates its workout.
  const heldBack = new Map<string, 'keep' | 'refused'>();

  return outbox.send(async ({ content: event, personId }, isCurrent) => {
    const mayGoOn = async () => !interrupted.aborted && (await isCurrent());
    if (interrupted.aborted) return 'keep';
    const heldBackAs = heldBack.get(event.session.id);
    if (heldBackAs) return heldBackAs;
    if (Date.parse(String(event.session.endTime)) <= (await findLastDeletion(personId))) return;
    if (!(await mayGoOn())) return 'keep';
    try {
      await sendWorkoutSessionEvent(event, mayGoOn);
      return noteStoredWorkout(event.session.id);
    } catch (error) {
      const reason = describeError(error);
      if (isOutdated(event, error)) return log.warn(`A change came too late: ${reason}`);
      const outcome = isRefused(error) ? 'refused' : 'keep';
      log.warn(`A workout waits: ${reason}`);
      // After a refused change, later ones are still sent, as they may be right.
      if (event.type === 'Create' || outcome === 'keep') heldBack.set(event.session.id, outcome);
      return outcome;
    }
  });
}

async function sendAndShow(): Promise<{ waiting: number }> {
  let round = { waiting: 0 };
  await showWhatWaits();
  await sendAroundDeletions(async (interrupted) => {
    round = await sendRound(interrupted);
  });
  await showWhatWaits();
  return round;
}

export const { send: sendWaitingWorkouts, keepSending: keepSendingWaitingWorkouts } = createSender(
  'Workouts',
  sendAndShow,
);

/**
 * Writes down an event of a workout, for its owner or else the current person. It's sent with the
 * next round.
 */
export async function noteWorkoutSessionEvent(
  event: ActivityWorkoutSessionEvent,
  owner?: string | null,
): Promise<{ id: string; personId: string }> {
  const personId = owner === undefined ? await Authentication.getCurrentPersonId() : owner;
  if (!personId) throw new NoCurrentPersonError('Nobody is there who could have a workout.');
  // An unfinished deletion would remove newer workouts too, so it comes first.
  await finishDeletion().catch(() => {});
  return outbox.add(event, personId);
}

/**
 * Writes down an event of a workout and sends it at once. Rejects if a full phone holds it in
 * memory alone.
 */
export async function handleWorkoutSessionEvent(
  event: ActivityWorkoutSessionEvent,
  owner?: string | null,
): Promise<void> {
  const { id, personId } = await noteWorkoutSessionEvent(event, owner);
  await sendWaitingWorkouts();

  const { items } = await outbox.read(personId);
  if (outbox.isInMemoryOnly() && items.some((item) => item.id === id)) {
    throw new WorkoutNotWrittenError('The phone may be full.');
  }
}

export async function isWorkoutWaiting(sessionId: string): Promise<boolean> {
  const { items } = await outbox.read();
  return items.some(({ content }) => content.session.id === sessionId);
}

/** Replaces a waiting workout after the person has changed it. Only the new version is sent. */
export async function changeWaitingWorkout(session: CreateActivitySessionInput): Promise<void> {
  await outbox.update(({ items, ...contents }, newItem) => ({
    ...contents,
    items: [
      ...items.filter(({ content }) => content.session.id !== session.id),
      newItem({ type: 'Create', session }),
    ],
  }));
  await showWhatWaits();
  void sendWaitingWorkouts();
}

/** Removes a waiting workout. When this resolves, no part of it is being sent any more. */
export async function removeWaitingWorkout(sessionId: string): Promise<void> {
  await outbox.update(({ items, ...contents }) => ({
    ...contents,
    items: items.filter(({ content }) => content.session.id !== sessionId),
  }));
  // Rounds run one after another, so this one waits for any that is under way.
  await outbox.send(async () => 'keep');
  await showWhatWaits();
}

export const deleteWaitingWorkouts = () => clearForDeletion(outbox);
