import { CatalogWorkoutFromJS, toCheckInCatalog } from '#camera-workouts/content';
import { FlowDirector, type WorkoutStart } from '#camera-workouts/engine';

export const AiwWorkoutStarter = {
  /** Starts a workout. Throws if the content can't be read. */
  start(
    contentMetadata: unknown,
    contentId: string,
    onWorkoutCompleted: WorkoutStart['onWorkoutCompleted'],
    onWorkoutCanceled: WorkoutStart['onWorkoutCanceled'],
  ): void {
    const common = { catalogId: contentId, onWorkoutCompleted, onWorkoutCanceled };
    const checkIn = toCheckInCatalog(contentMetadata);
    if (checkIn) {
      FlowDirector.start({ ...common, workoutMode: 'CheckIn', workout: checkIn });
      return;
    }
    const workout = CatalogWorkoutFromJS.parseAndLoadDefault(contentMetadata);
    FlowDirector.start({ ...common, workoutMode: 'Interactive', workout });
  },
};
