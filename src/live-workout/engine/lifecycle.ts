// What the application's start and end ask of live workouts. Not built yet: each does nothing.

/**
 * Once a run: brings back the workout that storage holds, redirects to it, and only then hears the
 * band's requests. At each start of the main experience the waiting workouts are sent.
 */
export function initializeLiveWorkoutOnMainExperience(): Promise<void> {
  return Promise.resolve();
}

/** After a sign-out: the running workout waits for its person, and storage keeps nothing else. */
export function leaveLiveWorkout(): Promise<void> {
  return Promise.resolve();
}

/** For a deletion of all data: the running workout, and those that wait. */
export function deleteLiveWorkouts(): Promise<void> {
  return Promise.resolve();
}
