import type { WorkoutCompletionResult } from '#camera-workouts/vocabulary';
import { createLogger, describeError } from '#platform/utilities';
import type { WorkoutEventCallbacks } from '#programs/base';

const log = createLogger('LabWorkoutCallbacks');

/** Callers that were told of a completion. The person may do the workout again on the same page. */
const finished = new WeakSet<WorkoutEventCallbacks>();

function tell(what: string, call: () => void) {
  try {
    call();
  } catch (error) {
    // The workout still counts.
    log.error(`${what} failed: ${describeError(error)}`);
  }
}

export function tellCancelled(callbacks: WorkoutEventCallbacks = {}): void {
  if (!finished.has(callbacks)) tell('onWorkoutCancel', () => callbacks.onWorkoutCancel?.());
}

/**
 * Tells the caller once that the workout is done. The returned function tells them the rest, when
 * it's known.
 */
export function tellCompleted(
  callbacks: WorkoutEventCallbacks = {},
  { owner, instanceMetadata, adhered }: WorkoutCompletionResult,
): (activitySessionId: string, adhered: boolean) => void {
  if (finished.has(callbacks) || !owner.isThere()) return () => {};
  finished.add(callbacks);
  tell('onWorkoutComplete', () =>
    callbacks.onWorkoutComplete?.(instanceMetadata.ACTIVITY_SESSION_ID, adhered),
  );
  return (...details) =>
    tell('onWorkoutDetailsAvailable', () => callbacks.onWorkoutDetailsAvailable?.(...details));
}
