import { CatalogWorkoutFromJS, toCheckInCatalog } from '#camera-workouts/content';
import { FlowDirector, type WorkoutStart } from '#camera-workouts/engine';

export const AiwWorkoutStarter = {
  /** Content that can't be read throws, and starts nothing. */
  start(
    contentMetadata: unknown,
    contentId: string,
    onWorkoutCompleted: WorkoutStart['onWorkoutCompleted'],
    onWorkoutCanceled: WorkoutStart['onWorkoutCanceled'],
  ): void {
    const common = { catalogId: contentId, onWorkoutCompleted, onWorkoutCanceled };
    const checkIn = toCheckInCatalog(contentMetadata);
    if (checkIn) {
      const { title } = checkIn.workoutProperties;
      FlowDirector.start({
        ...common,
        workoutMode: 'CheckIn',
        workoutTitle: title,
        workout: checkIn,
      });
      return;
    }
    const { loadedWorkout, workoutSchema, workoutTitle } =
      CatalogWorkoutFromJS.parseAndLoadDefault(contentMetadata);
    FlowDirector.start({
      ...common,
      workoutMode: 'Interactive',
      workoutTitle,
      workout: loadedWorkout,
      workoutVideos: workoutSchema.workoutProperties.workoutVideos,
    });
  },
};
