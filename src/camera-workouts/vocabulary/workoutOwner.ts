import { Authentication, rememberPerson } from '#platform/authentication';

/** The person who does a workout, even if another one has signed in by its end. */
export interface WorkoutOwner {
  personId: Promise<string | null>;
  /** Whether that person is still signed in. Nobody else may see the results. */
  isThere: () => boolean;
}

/** Remembers the current person. Call it when a workout starts. */
export function rememberWorkoutOwner(): WorkoutOwner {
  const personId = Authentication.getCurrentPersonId();
  // The error is ignored here, as only a workout that counts needs the id.
  personId.catch(() => {});
  return { personId, isThere: rememberPerson() };
}
