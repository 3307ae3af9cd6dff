import type { Exercise, ExerciseGroup } from '#movement/shared';

import { notBuiltYet } from '../../common/notBuiltYet';

/** "TIMEOUT" if the person needed help. */
export type PoseOutcome = 'SUCCESS' | 'TIMEOUT';

/** Goes beside an exercise's clip. Times are ISO 8601. */
export const createMetadataJson = (_clip: {
  group: ExerciseGroup;
  exercise: Exercise;
  sessionId: string;
  startTime: string;
  hasLevelerAutopause: boolean;
  isLevelerEnabled: boolean;
}): Promise<object> => notBuiltYet();

/** Goes beside what was seen of the person during the pose check. */
export const createUserPoseMetadataJson = (_pose: {
  sessionId: string;
  sessionStartTime: string;
  startTime: string;
  endTime: string;
  outcome: PoseOutcome;
}): Promise<object> => notBuiltYet();
