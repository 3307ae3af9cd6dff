import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { VideoMetadata } from '#platform/media-metadata';

import type { ExerciseItem } from './exerciseItems';

export interface InteractiveWorkoutOverviewProps {
  workoutsAIMovements: WorkoutsAIMovementsV2;
  highlightExerciseData?: ExerciseItem;
  focusExerciseData?: ExerciseItem;
  /** The address of the picture that stands for the video. */
  focusAreaFrameMediaId?: string | null;
  focusAreaVideoAsset?: VideoMetadata | null;
}

/** Not drawn yet. */
export function InteractiveWorkoutOverview(_props: InteractiveWorkoutOverviewProps) {
  return null;
}
