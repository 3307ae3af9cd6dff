import type { CreateActivitySessionInput } from '#biometrics/requests';
import { loadWhenShown } from '#core/manifest';

export { useIsCustomActivityWeeklyScoreGoalsEnabled } from '#activity/data';

export const ActivitySummaryDebugView = loadWhenShown(
  () => import('./developer/ActivitySummaryDebugView'),
);

/**
 * For a workout that the service may not have. It's written down for its owner, by default the current
 * person, and sent by `sendKeptWorkouts`, or once there's another chance. What is stored of it under
 * its id becomes the same.
 */
export async function keepWorkout(
  session: CreateActivitySessionInput,
  owner?: string | null,
): Promise<void> {
  const { noteWorkoutSessionEvent } = await import('./channels/waitingWorkouts');
  await noteWorkoutSessionEvent({ type: 'Create', session }, owner);
}

/** The person has changed one that `findWaitingWorkout` knows. Resolves once it's written down. */
export async function changeWaitingWorkout(session: CreateActivitySessionInput): Promise<void> {
  const waitingWorkouts = await import('./channels/waitingWorkouts');
  await waitingWorkouts.changeWaitingWorkout(session);
}

/** All that are kept now. Never rejects. */
export async function sendKeptWorkouts(): Promise<void> {
  const { sendWaitingWorkouts } = await import('./channels/waitingWorkouts');
  await sendWaitingWorkouts();
}

/** Whether the service still lacks something of a kept workout. */
export async function isKeptWorkoutWaiting(sessionId: string): Promise<boolean> {
  const { isWorkoutWaiting } = await import('./channels/waitingWorkouts');
  return isWorkoutWaiting(sessionId);
}

/** The service has it whole, or the person has deleted it: what waits of it would bring it back. */
export async function forgetWaitingWorkout(sessionId: string): Promise<void> {
  const { removeWaitingWorkout } = await import('./channels/waitingWorkouts');
  await removeWaitingWorkout(sessionId);
}
