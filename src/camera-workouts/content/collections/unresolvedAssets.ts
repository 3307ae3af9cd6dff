import {
  allExercisesOf,
  catalogExerciseFromExerciseState,
  UnresolvedVideoAssetFromVideo,
  type CatalogVideo,
  type RExperienceState,
  type RUnresolvedVideoAsset,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

const listAssets = (
  videos: readonly (CatalogVideo | undefined)[],
  shouldBeCached: boolean,
): RUnresolvedVideoAsset[] =>
  videos
    .filter((video) => video !== undefined)
    .map((video) => ({ ...UnresolvedVideoAssetFromVideo(video), shouldBeCached }));

/**
 * The clips of an exercise. Reminders about the form are rarely played, so they aren't saved on the
 * phone.
 */
export const unresolvedExerciseVideosOf = (
  videos: readonly CatalogVideo[],
  exerciseTypeId: ExerciseTypeId,
): RUnresolvedVideoAsset[] =>
  videos
    .filter((video) => video.exerciseTypeId === exerciseTypeId)
    .flatMap((video) => listAssets([video], video.videoType !== 'form_reminder'));

/**
 * All clips that a workout can play, once they are in the store. A clip that plays twice is listed
 * twice.
 */
export function unresolvedAssetsOf(
  experience: RExperienceState,
  reducedVideoCollection: readonly CatalogVideo[],
): RUnresolvedVideoAsset[] {
  const { fullStageVideos: stages, ftueVideo } = experience.workoutProperties;
  const { rounds } = experience.interactiveState;
  const ofExercise = (exerciseTypeId: ExerciseTypeId) =>
    unresolvedExerciseVideosOf(reducedVideoCollection, exerciseTypeId);

  return [
    ...allExercisesOf(experience).flatMap((exercise) =>
      ofExercise(catalogExerciseFromExerciseState(exercise).exerciseTypeId),
    ),
    ...listAssets(
      [stages.workoutOverviewCard, stages.warmupCompleteCard, stages.cooldownCompleteCard],
      true,
    ),
    ...listAssets(
      [stages.trainerIntro, stages.warmup, stages.cooldown, stages.trainerOutro],
      false,
    ),
    ...listAssets(
      rounds.map(({ roundProperties }) => roundProperties.outroVideo),
      true,
    ),
    ...listAssets([ftueVideo], false),
    ...ofExercise('any_exercise'),
  ];
}
