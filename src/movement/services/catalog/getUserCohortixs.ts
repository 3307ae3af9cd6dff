import { isUserInBraskCohortix, WARMUP_COOLDOWN_COHORTIX } from '#movement/for-workouts';

import { BRASK_ENABLED_MOCK_CAMERA, isMockCamera } from './mockCamera';

/** Gives the person's experiments in the form that the services need. */
export async function getUserCohortixs(): Promise<string[]> {
  // Whether the camera is mocked was read at the start.
  const cohortixs: string[] = isMockCamera() ? [BRASK_ENABLED_MOCK_CAMERA] : [];
  const isInWarmup = await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX);
  return isInWarmup ? [WARMUP_COOLDOWN_COHORTIX, ...cohortixs] : cohortixs;
}
