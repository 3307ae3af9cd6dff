/*
 * Keeps the listeners of the live workout in one module-wide list and turns a workout into the
 * updates they receive. Each notice describes the workout once, and all listeners get that same
 * array, in the order in which they were added.
 */
import { createLogger, describeError } from '#platform/utilities';

import type { LiveWorkoutUpdate, LiveWorkoutUpdateListener } from './LiveWorkout';
import { parseSessionSummary } from './stored/sessionRules';
import type { Workout } from './workouts';

const log = createLogger('LiveWorkoutUpdater');

let listeners: readonly LiveWorkoutUpdateListener[] = [];

export function addListener(listener: LiveWorkoutUpdateListener): () => void {
  // The wrapper gives each registration its own identity: a function added twice is called twice,
  // and each removal takes away just one entry.
  const entry: LiveWorkoutUpdateListener = (...notice) => listener(...notice);
  listeners = [...listeners, entry];
  return () => {
    // A new array replaces the old one, so a listener that removes itself during a notice doesn't
    // make the running loop skip the next.
    listeners = listeners.filter((other) => other !== entry);
  };
}

function describeUpdate({
  session,
  latestSummary,
  didLastUpdateFail,
}: Workout): LiveWorkoutUpdate[] {
  const lastUpdateState = didLastUpdateFail ? 'Failure' : 'Success';
  const latest = latestSummary?.sessionSummary ?? null;
  return [
    {
      updateType: 'sessionScoreUpdate',
      ...(didLastUpdateFail ? { parsedScore: null } : parseSessionSummary(latest)),
    },
    {
      updateType: 'sessionStateUpdate',
      sessionState: session.sessionState,
      workoutSessionID: session.sessionID,
      lastUpdateState,
    },
    {
      updateType: 'sessionLastUpdateCallState',
      sessionId: latestSummary?.id ?? null,
      lastUpdateState,
      latestSummary: latest,
    },
  ];
}

export function tellListeners(workout: Workout, isLastUpdate: boolean): void {
  const updates = describeUpdate(workout);
  for (const listener of listeners) {
    try {
      listener(isLastUpdate, updates);
    } catch (error) {
      log.error(`A listener failed: ${describeError(error)}`);
    }
  }
}
