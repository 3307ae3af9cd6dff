// What the phone knows of the present person's workouts, and the summaries don't tell yet.

import { DateTime } from 'luxon';
import { useSyncExternalStore } from 'react';
import { Subject } from 'rxjs';

import { waitForNextSiloLoad } from '#biometrics/data';
import type { CreateActivitySessionInput } from '#biometrics/requests';
import { periodsAround } from '#biometrics/summaries';
import { createPersonMemory } from '#platform/authentication';
import { ONE_SECOND_MS } from '#platform/utilities';

import { ActivitySummaryDataSilo } from '../summary/activitySummaries';

/** The loads that its storing brings about may be over by then. */
const LONGEST_LOAD_MS = 30 * ONE_SECOND_MS;

export interface LocalWorkout {
  session: CreateActivitySessionInput;
  /** Where it waits for the service. Null once it has left that. */
  place: string | null;
  /** The service has it, and the summaries may not tell so yet. */
  isStored: boolean;
}

interface LocalWorkouts {
  /** They have ended, and the service lacks them in part or whole. */
  waiting: readonly LocalWorkout[];
  /** By their ids, which never come back. */
  deleted: ReadonlySet<string>;
}

const memory = createPersonMemory<LocalWorkouts>(() => ({ waiting: [], deleted: new Set() }));
const changes = new Subject<void>();

function change(changed: Partial<LocalWorkouts>): void {
  memory.set({ ...memory.get(), ...changed });
  changes.next();
}

/** Calls back after each change, until the returned function is called. */
export function onLocalWorkoutsChange(listener: () => void): () => void {
  const subscription = changes.subscribe(listener);
  const stopFollowingMemory = memory.onEmptied(listener);
  return () => {
    subscription.unsubscribe();
    stopFollowingMemory();
  };
}

/** For a deletion of all data. */
export const forgetLocalWorkouts = (): void => memory.clear();

/** It leaves every list at once. The period's figures follow with the service. */
export const noteDeletedWorkout = (sessionId: string): void =>
  change({ deleted: new Set([...memory.get().deleted, sessionId]) });

const findLocalWorkout = (sessionId: string): LocalWorkout | undefined =>
  memory.get().waiting.find(({ session }) => session.id === sessionId);

/** If it has waited, it stays in its lists until their summaries have been loaded again. */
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

/** All that wait in that place now. */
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

/** As the phone knows it, if it has ended and still waits for the service. */
export function findWaitingWorkout(sessionId: string): CreateActivitySessionInput | undefined {
  const workout = findLocalWorkout(sessionId);
  return workout && !workout.isStored ? workout.session : undefined;
}

/** One that waits, or did so a moment ago. */
export const useLocalWorkout = (sessionId: string): LocalWorkout | undefined =>
  useSyncExternalStore(onLocalWorkoutsChange, () => findLocalWorkout(sessionId));

export const getLocalWorkouts = memory.get;
