import type { CreateActivitySessionInput } from '#biometrics/requests';
import { loadWhenShown } from '#core/manifest';

export { useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';

export const ActivitySummaryDebugView = loadWhenShown(
  () => import('./developer/ActivitySummaryDebugView'),
);

/**
 * Keeps a workout that the service may not have. It's written down for its owner, by default the
 * current person, and sent by `sendKeptWorkouts`, or at the next chance. If the service has a
 * workout with this id already, it's updated.
 */
export async function keepWorkout(
  session: CreateActivitySessionInput,
  owner?: string | null,
): Promise<void> {
  const { noteWorkoutSessionEvent } = await import('./channels/waitingWorkouts');
  await noteWorkoutSessionEvent({ type: 'Create', session }, owner);
}

/**
 * Replaces a workout that `findWaitingWorkout` knows, after the person has changed it. Resolves
 * when it's written down.
 */
export async function changeWaitingWorkout(session: CreateActivitySessionInput): Promise<void> {
  const waitingWorkouts = await import('./channels/waitingWorkouts');
  await waitingWorkouts.changeWaitingWorkout(session);
}

/** Sends all kept workouts. Never rejects. */
export async function sendKeptWorkouts(): Promise<void> {
  const { sendWaitingWorkouts } = await import('./channels/waitingWorkouts');
  await sendWaitingWorkouts();
}

/** Whether the service still lacks something of a kept workout. */
export async function isKeptWorkoutWaiting(sessionId: string): Promise<boolean> {
  const { isWorkoutWaiting } = await import('./channels/waitingWorkouts');
  return isWorkoutWaiting(sessionId);
}

/**
 * Drops what waits of a workout. Call it when the service has the whole workout or the person has
 * deleted it, as it would come back otherwise.
 */
export async function forgetWaitingWorkout(sessionId: string): Promise<void> {
  const { removeWaitingWorkout } = await import('./channels/waitingWorkouts');
  await removeWaitingWorkout(sessionId);
}
