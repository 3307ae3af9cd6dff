// Values that other folders calculate from a workout's state.

import {
  SetupPrecondition,
  WorkoutPrecondition,
  type ExerciseTag,
  type ExerciseTypeId,
  type WaiPrecondition,
  type WorkoutMode,
} from '#camera-workouts/vocabulary';

import type { CatalogVideo, VideoDescription } from './catalog';
import type { RExerciseState, RExperienceState } from './experience';
import { catalogExerciseFromExerciseState, notFinishedRoundIndex } from './progress';
import type { FormErrors, RAssetsState, REventsState, RHostedAsset } from './state';

export const allExercisesOf = ({ interactiveState }: RExperienceState): RExerciseState[] =>
  interactiveState.rounds.flatMap(({ exercises }) => exercises);

/** The exercises of all levels, without repeats. */
export function workoutExerciseTypeIds(
  mode: WorkoutMode,
  experience: RExperienceState,
): ExerciseTypeId[] {
  const exercises =
    mode === 'CheckIn'
      ? experience.checkInState.rounds.flatMap((round) => round.exercises)
      : allExercisesOf(experience).flatMap((state) => Object.values(state.adaptationExercise));
  return [...new Set(exercises.map(({ exerciseTypeId }) => exerciseTypeId))];
}

export const lastlyFinishedExercise = (experience: RExperienceState): RExerciseState | undefined =>
  allExercisesOf(experience).findLast(({ exerciseStage }) => exerciseStage === 'DONE');

export function getNextRoundsIndices({ interactiveState: { rounds } }: RExperienceState): number[] {
  const current = notFinishedRoundIndex(rounds);
  return [...rounds.keys()].filter((index) => current !== -1 && index > current);
}

/** The number of completed exercises in each round. */
export const countCompletedExercisePerCircuit = (experience: RExperienceState): number[] =>
  experience.interactiveState.rounds.map(
    ({ exercises }) => exercises.filter(({ exerciseStage }) => exerciseStage === 'DONE').length,
  );

/** The number of exercises and repetitions in the whole workout. */
export function countExercisesAndRepsOf(experience: RExperienceState) {
  const exercises = allExercisesOf(experience);
  const repetitions = exercises.reduce(
    (sum, exercise) => sum + catalogExerciseFromExerciseState(exercise).repetitionsRequired,
    0,
  );
  return { exercises: exercises.length, repetitions };
}

/** The required repetitions for each family of exercises. */
function requiredRepetitions(experience: RExperienceState): Map<ExerciseTag, number> {
  const required = new Map<ExerciseTag, number>();
  for (const exercise of allExercisesOf(experience)) {
    const { exerciseTag, repetitionsRequired } = catalogExerciseFromExerciseState(exercise);
    required.set(exerciseTag, (required.get(exerciseTag) ?? 0) + repetitionsRequired);
  }
  return required;
}

/**
 * The workout's progress from 0 to 1. It's the share of the required repetitions. Extra repetitions
 * don't count for other exercises. In a check-in it's the share of the exercises, as no repetitions
 * are required.
 */
export function workoutProgressOf(experience: RExperienceState): number {
  if (experience.workoutMode === 'CheckIn') {
    const exercises = allExercisesOf(experience);
    const done = exercises.filter(
      ({ exerciseStage, isSkippedByUser }) => exerciseStage === 'DONE' && !isSkippedByUser,
    );
    return done.length / Math.max(exercises.length, 1);
  }

  const { repetitions } = countExercisesAndRepsOf(experience);
  let done = 0;
  for (const [tag, required] of requiredRepetitions(experience)) {
    done += Math.min(experience.repetitionCounts[tag] ?? 0, required);
  }
  return done / Math.max(repetitions, 1);
}

/** The shares of progress at which the workout's record is written. */
export const WORKOUT_THRESHOLDS = [0.25, 0.5, 0.75, 1] as const;

/** Whether the person has done enough for the workout to count. */
export const workoutWasRepsEngaged = (experience: RExperienceState): boolean =>
  workoutProgressOf(experience) >= WORKOUT_THRESHOLDS[0];

const isResolved = ({ waiPreconditions }: RExperienceState, preconditions: WaiPrecondition[]) =>
  preconditions.every((precondition) => waiPreconditions[precondition] === true);

/**
 * Whether the videos in place of the camera are ready, if there are any. Both functions below need
 * them.
 */
const areMockClipsReady = ({ waiPreconditions }: RExperienceState) =>
  waiPreconditions.PRE_MOCK_CAM_PRECONDITIONS !== false;

export const areSetupPreconditionsSatisfied = (experience: RExperienceState): boolean =>
  isResolved(experience, Object.values(SetupPrecondition)) && areMockClipsReady(experience);

/** Whether the workout can continue. This includes the preconditions of the set-up. */
export const areWorkoutPreconditionsSatisfied = (experience: RExperienceState): boolean =>
  areSetupPreconditionsSatisfied(experience) &&
  isResolved(experience, Object.values(WorkoutPrecondition));

export const currentRepCount = ({ ame }: REventsState): number =>
  ame.workoutReps.at(-1)?.count ?? 0;

const NO_ERRORS: FormErrors = {};
export const currentFormErrors = ({ ame }: REventsState): FormErrors =>
  ame.workoutReps.at(-1)?.formErrors ?? NO_ERRORS;

/** The descriptions by which each round's closing clip is found. */
export const generateRoundOutroVideos = ({
  interactiveState,
}: RExperienceState): VideoDescription[] =>
  interactiveState.rounds.map(
    ({ roundProperties }) => roundProperties.outroDescription ?? { videoType: 'round_end_card' },
  );

/**
 * The addresses of a clip, its first frame and its captions. A check-in's video only has the first.
 */
export const hostedAssetsOf = (
  assets: RAssetsState,
  video: Pick<CatalogVideo, 'videoMediaId'> & Partial<CatalogVideo>,
): [video?: RHostedAsset, firstFrame?: RHostedAsset, captions?: RHostedAsset] => [
  assets.videos.get(video.videoMediaId),
  assets.images.get(video.videoFirstFrameMediaId ?? ''),
  assets.captions.get(video.videoM3UMediaId ?? ''),
];

/** A clip whose addresses must still be requested. */
export interface RUnresolvedVideoAsset {
  videoMediaId: string;
  videoM3UMediaId: string | null;
  firstFrameMediaId: string;
  lastFrameMediaId?: string;
  shouldBeCached: boolean;
}

export const UnresolvedVideoAssetFromVideo = (video: CatalogVideo): RUnresolvedVideoAsset => ({
  videoMediaId: video.videoMediaId,
  videoM3UMediaId: video.videoM3UMediaId,
  firstFrameMediaId: video.videoFirstFrameMediaId,
  lastFrameMediaId: video.videoLastFrameMediaId,
  shouldBeCached: false,
});
