import type { ActivitySessionOrigin } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';

type Origin = ActivitySessionOrigin | null;

/** Tells the band which kind of movement to expect. Never rejects. */
export function setAccessoryExerciseProfile(
  _subtype: SessionSubtype,
  _origin?: Origin,
): Promise<void> {
  return Promise.resolve();
}

export function resetAccessoryExerciseProfile(_origin: Origin): Promise<void> {
  return Promise.resolve();
}
