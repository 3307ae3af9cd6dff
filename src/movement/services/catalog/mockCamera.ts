import { isUserInBraskCohortix, type Exercise } from '#movement/for-workouts';
import { isPreReleaseBuild } from '#platform/utilities';

import { log } from '../../base/log';

export const BRASK_ENABLED_MOCK_CAMERA = 'BRASK_RIVUZE_MOCK_CAMERA';

let isMocked = false;

/** For testers: the camera sees the guide videos in place of the room. Known after a start. */
export const isMockCamera = (): boolean => isMocked;

export async function storeMockCameraTreatment(): Promise<void> {
  isMocked = isPreReleaseBuild() && (await isUserInBraskCohortix(BRASK_ENABLED_MOCK_CAMERA));
  log.info(`storeMockCameraTreatment: caching ${isMocked}`);
}

/** The person stands sideways, so a part of the body is hidden. */
export const isSideExercise = ({ subtype }: Exercise): boolean => subtype === 'Side';
