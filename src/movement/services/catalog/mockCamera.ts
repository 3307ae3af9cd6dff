import { isUserInBraskCohortix, type Exercise } from '#movement/for-workouts';
import { isPreReleaseBuild } from '#platform/utilities';

import { log } from '../../base/log';

export const BRASK_ENABLED_MOCK_CAMERA = 'BRASK_RIVUZE_MOCK_CAMERA';

let isMocked = false;

/**
 * Whether the camera sees the guide videos instead of the room. This is for testers, and known
 * after a start.
 */
export const isMockCamera = (): boolean => isMocked;

export async function storeMockCameraTreatment(): Promise<void> {
  isMocked = isPreReleaseBuild() && (await isUserInBraskCohortix(BRASK_ENABLED_MOCK_CAMERA));
  log.info(`storeMockCameraTreatment: caching ${isMocked}`);
}

/** Whether the person stands sideways, which hides a part of the body. */
export const isSideExercise = ({ subtype }: Exercise): boolean => subtype === 'Side';
