import {
  allExercisesOf,
  catalogExerciseFromExerciseState,
  type CatalogVideo,
  type RExperienceState,
} from '#camera-workouts/slice';
import {
  listRandomize,
  type ExerciseTypeId,
  type VideoType,
  type WorkoutVideoType,
} from '#camera-workouts/vocabulary';
import { guardNotNull } from '#platform/utilities';

const FIRST_OF_EXERCISE: readonly (VideoType | WorkoutVideoType)[] = [
  'set_up_first_round',
  'set_up_reps',
  'set_up_switch_sides',
  'empty_reps',
];

/**
 * The clips of an exercise, with the first ones in front. The order of the others can't be
 * predicted.
 */
function orderOfExercise(videos: readonly CatalogVideo[], exerciseTypeId: ExerciseTypeId) {
  const ofExercise = videos.filter((video) => video.exerciseTypeId === exerciseTypeId);
  return [
    ...FIRST_OF_EXERCISE.flatMap((type) =>
      ofExercise.filter(({ videoType }) => videoType === type),
    ),
    ...listRandomize(ofExercise.filter(({ videoType }) => !FIRST_OF_EXERCISE.includes(videoType))),
  ];
}

/** The priorities by media id. Clips that are needed first have the lowest numbers. */
export function assetCachingOrder(
  experience: RExperienceState,
  reducedVideoCollection: readonly CatalogVideo[],
): ReadonlyMap<string, number> {
  const { workoutOverviewCard, warmupCompleteCard, cooldownCompleteCard } =
    experience.workoutProperties.fullStageVideos;
  const exerciseTypeIds = new Set(
    allExercisesOf(experience).map(
      (exercise) => catalogExerciseFromExerciseState(exercise).exerciseTypeId,
    ),
  );
  const videos = [
    workoutOverviewCard,
    warmupCompleteCard,
    ...[...exerciseTypeIds].flatMap((type) => orderOfExercise(reducedVideoCollection, type)),
    ...experience.interactiveState.rounds.map(({ roundProperties }) => roundProperties.outroVideo),
    cooldownCompleteCard,
  ].filter(guardNotNull);
  return new Map(
    videos.flatMap(({ videoMediaId, videoFirstFrameMediaId }, position) => [
      [videoMediaId, position],
      [videoFirstFrameMediaId, position],
    ]),
  );
}
