import { createRetryingStorage } from '#platform/utilities';

/**
 * The storage of workouts that the service doesn't have yet, so these are the only copies. All
 * places where they wait use it. When a workout moves on a full phone, the old copy stays until the
 * new one is written.
 */
export const workoutStorage = createRetryingStorage();
