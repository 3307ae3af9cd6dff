import { isUserInBraskCohortix, WARMUP_COOLDOWN_COHORTIX } from '#movement/for-workouts';

import { BRASK_ENABLED_MOCK_CAMERA, isMockCamera } from './mockCamera';

/** The experiments that the person takes part in, as the services want to know them. */
export async function getUserCohortixs(): Promise<string[]> {
  // Whether the camera is mocked, a start has asked already.
  const cohortixs: string[] = isMockCamera() ? [BRASK_ENABLED_MOCK_CAMERA] : [];
  const isInWarmup = await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX);
  return isInWarmup ? [WARMUP_COOLDOWN_COHORTIX, ...cohortixs] : cohortixs;
}
