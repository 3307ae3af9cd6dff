// What the earlier clips and repetitions mean for the next clip.

import {
  allExercisesOf,
  catalogExerciseFromExerciseState,
  getCurrentExercise,
  workoutProgressOf,
  type CatalogVideo,
  type RCContextualRepCount,
  type RExperienceState,
  type SequencedVideo,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

type Entries = readonly SequencedVideo[];
type ClipType = CatalogVideo['videoType'];

export const sameTypesWereRecentlyPlayed = (
  types: readonly ClipType[],
  distance: number,
  entries: Entries,
): boolean =>
  entries
    .slice(Math.max(entries.length - distance, 0))
    .some(({ catalogVideo }) => types.includes(catalogVideo.videoType));

export const typeWasRecentlyPlayed = (type: ClipType, distance: number, entries: Entries) =>
  sameTypesWereRecentlyPlayed([type], distance, entries);

export const countOfType = (type: ClipType, entries: Entries): number =>
  entries.filter(({ catalogVideo }) => catalogVideo.videoType === type).length;

/**
 * Whether two clips are about the same error, and of the same type. A reminder, a correction and
 * praise are different types.
 */
const isAboutTheSame = (one: CatalogVideo, other: CatalogVideo) =>
  one.videoType === other.videoType && one.identifier === other.identifier;

/** Whether two clips are the same variation. They may have different angles. */
export const videoIsTheSameVariationAs = (one: CatalogVideo, other: CatalogVideo): boolean =>
  isAboutTheSame(one, other) &&
  one.exerciseTypeId === other.exerciseTypeId &&
  one.variation === other.variation;

export const sameIdentifierVideosAs = (entries: Entries, clip: CatalogVideo): Entries =>
  entries.filter(({ catalogVideo }) => isAboutTheSame(catalogVideo, clip));

export const wasVideoVariationPlayed = (clip: CatalogVideo, entries: Entries): boolean =>
  entries.some(({ catalogVideo }) => videoIsTheSameVariationAs(catalogVideo, clip));

/** The repetitions, in the order in which they were counted. */
export const nonZeroRepsSince = (
  workoutReps: readonly RCContextualRepCount[],
  time: number,
): readonly RCContextualRepCount[] =>
  workoutReps.filter(({ count, timestamp }) => count > 0 && timestamp > time);

export function wasVideoIdentifierPlayedRecentlyInReps(
  clip: CatalogVideo,
  entries: Entries,
  workoutReps: readonly RCContextualRepCount[],
  distance: number,
): boolean {
  const last = sameIdentifierVideosAs(entries, clip).at(-1);
  return last !== undefined && nonZeroRepsSince(workoutReps, last.cuedAt).length < distance;
}

export const repCountForExerciseType = (
  workoutReps: readonly RCContextualRepCount[],
  type: ExerciseTypeId,
): number =>
  workoutReps.filter(({ count, exerciseTypeId }) => count > 0 && exerciseTypeId === type).length;

/** Whether there are too few repetitions left for a cue. A slow person needs one less. */
export const tooFewRepsLeftForCue = (repsLeft: number, limit: number, isSlow: boolean): boolean =>
  repsLeft < (isSlow ? limit - 1 : limit);

export const isSetUp = ({ videoType }: CatalogVideo): boolean => videoType.startsWith('set_up_');

export const didSetUpAndEmptyRepGetPlayed = (entries: Entries): boolean =>
  entries.some(({ catalogVideo }) => isSetUp(catalogVideo)) &&
  typeWasRecentlyPlayed('empty_reps', entries.length, entries);

export function isFirstInstanceOfExercise(
  type: ExerciseTypeId,
  experience: RExperienceState,
): boolean {
  const first = allExercisesOf(experience).find(
    (exercise) => catalogExerciseFromExerciseState(exercise).exerciseTypeId === type,
  );
  return first !== undefined && first === getCurrentExercise(experience);
}

export const halfRepsOfWorkoutCompleted = (experience: RExperienceState): boolean =>
  workoutProgressOf(experience) >= 0.5;

/**
 * Removes clips that begin at the angle at which the last one ended, as the cut would look like a
 * mistake.
 */
export function filterByVideoAngleRules(
  candidates: readonly CatalogVideo[],
  entriesBefore: Entries,
): readonly CatalogVideo[] {
  const last = entriesBefore.at(-1)?.catalogVideo;
  return last ? candidates.filter(({ startAngle }) => startAngle !== last.endAngle) : candidates;
}
