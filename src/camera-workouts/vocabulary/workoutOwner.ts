import { Authentication, rememberPerson } from '#platform/authentication';

/** Who does a workout, whoever is current when it ends. */
export interface WorkoutOwner {
  personId: Promise<string | null>;
  /** Whether they are still current. Nobody else hears how it went. */
  isThere: () => boolean;
}

/** For the moment at which a workout starts. */
export function rememberWorkoutOwner(): WorkoutOwner {
  const personId = Authentication.getCurrentPersonId();
  // Only a workout that counts asks for it.
  personId.catch(() => {});
  return { personId, isThere: rememberPerson() };
}
