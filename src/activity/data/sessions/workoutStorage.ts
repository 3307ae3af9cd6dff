import { createRetryingStorage } from '#platform/utilities';

/**
 * Until the service has it, the phone's is the only copy of a workout. Where it moves from one place
 * to another, both are in here: a full phone keeps the former until the latter is written.
 */
export const workoutStorage = createRetryingStorage();
