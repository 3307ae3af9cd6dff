// The present person's workouts that the phone knows, but the summaries don't have yet.

import { DateTime } from 'luxon';
import { useSyncExternalStore } from 'react';
import { Subject } from 'rxjs';

import { waitForNextSiloLoad } from '#biometrics/data';
import type { CreateActivitySessionInput } from '#biometrics/requests';
import { periodsAround } from '#biometrics/summaries';
import { createPersonMemory } from '#platform/authentication';
import { ONE_SECOND_MS } from '#platform/utilities';

import { ActivitySummaryDataSilo } from '../summary/activitySummaries';

/** How long to wait for a load after a workout was stored. The load may be over already. */
const LONGEST_LOAD_MS = 30 * ONE_SECOND_MS;

export interface LocalWorkout {
  session: CreateActivitySessionInput;
  /** The name of the outbox in which it waits for the service. Null after it has left. */
  place: string | null;
  /** Whether the service has it. The summaries may not show that yet. */
  isStored: boolean;
}

interface LocalWorkouts {
  /** Finished workouts that the service doesn't have completely. */
  waiting: readonly LocalWorkout[];
  /** The ids of deleted workouts. They are never used again. */
  deleted: ReadonlySet<string>;
}

const memory = createPersonMemory<LocalWorkouts>(() => ({ waiting: [], deleted: new Set() }));
const changes = new Subject<void>();

function change(changed: Partial<LocalWorkouts>): void {
  memory.set({ ...memory.get(), ...changed });
  changes.next();
}

/** Calls the listener after each change, until the returned function is called. */
export function onLocalWorkoutsChange(listener: () => void): () => void {
  const subscription = changes.subscribe(listener);
  const stopFollowingMemory = memory.onEmptied(listener);
  return () => {
    subscription.unsubscribe();
    stopFollowingMemory();
  };
}

/** Forgets these workouts when all data are deleted. */
export const forgetLocalWorkouts = (): void => memory.clear();

/**
 * Removes a workout from every list at once. The period's figures change later, with the service's
 * answer.
 */
export const noteDeletedWorkout = (sessionId: string): void =>
  change({ deleted: new Set([...memory.get().deleted, sessionId]) });

const findLocalWorkout = (sessionId: string): LocalWorkout | undefined =>
  memory.get().waiting.find(({ session }) => session.id === sessionId);

/**
 * Notes that the service has a workout. If it was waiting, it stays in the lists until the
 * summaries have been loaded again.
 */
export function noteStoredWorkout(sessionId: string): void {
  const stored = findLocalWorkout(sessionId);
  if (!stored) return;
  const { waiting } = memory.get();
  change({ waiting: waiting.map((one) => (one === stored ? { ...one, isStored: true } : one)) });
}

async function dropOnceTold(workout: LocalWorkout): Promise<void> {
  const start = DateTime.fromISO(workout.session.startTime);
  const loads = await Promise.all(
    periodsAround(start).map((relativeTime) =>
      waitForNextSiloLoad(ActivitySummaryDataSilo, { relativeTime }, LONGEST_LOAD_MS),
    ),
  );
  if (loads.some((load) => load?.type === 'Error')) return dropOnceTold(workout);
  change({ waiting: memory.get().waiting.filter((one) => one !== workout) });
}

/** Replaces the workouts that wait in one outbox. */
export function showWaitingWorkouts(
  place: string,
  sessions: readonly CreateActivitySessionInput[],
): void {
  if (sessions.length === 0 && memory.get().waiting.length === 0) return;
  const ids = new Set(sessions.map(({ id }) => id));
  const others = memory.get().waiting.filter(({ session }) => !ids.has(session.id));
  const left = others
    .filter((one) => one.place === place && one.isStored)
    .map((one) => ({ ...one, place: null }));
  change({
    waiting: [
      ...others.filter((one) => one.place !== place),
      ...left,
      ...sessions.map((session) => ({ session, place, isStored: false })),
    ],
  });
  for (const one of left) void dropOnceTold(one);
}

/** A finished workout that still waits for the service, as the phone knows it. */
export function findWaitingWorkout(sessionId: string): CreateActivitySessionInput | undefined {
  const workout = findLocalWorkout(sessionId);
  return workout && !workout.isStored ? workout.session : undefined;
}

/** Follows a workout that is waiting, or was until a moment ago. */
export const useLocalWorkout = (sessionId: string): LocalWorkout | undefined =>
  useSyncExternalStore(onLocalWorkoutsChange, () => findLocalWorkout(sessionId));

export const getLocalWorkouts = memory.get;
