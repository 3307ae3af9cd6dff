import type { CatalogVideo, RCatalogExercise, SequencedVideo } from '#camera-workouts/slice';
import type { ExerciseTypeId, VideoType } from '#camera-workouts/vocabulary';

import { filterByVideoAngleRules, isSetUp } from '../cues/clipHistory';
import { SEQUENCING_CONFIG } from '../cues/sequencingConfig';

type Entries = readonly SequencedVideo[];

const otherSideOf = (type: ExerciseTypeId) =>
  type.replace(/_(left|right)$/, (side) => (side === '_left' ? '_right' : '_left'));

/**
 * The type of an exercise's introduction. A new exercise is explained, and a known one is only
 * announced.
 */
function getSetUpType(type: ExerciseTypeId, played: Entries): VideoType {
  const last = played.at(-1)?.catalogVideo.exerciseTypeId;
  if (last !== type && last === otherSideOf(type)) return 'set_up_switch_sides';
  const earlier = played.filter(
    ({ catalogVideo }) =>
      catalogVideo.exerciseTypeId === type &&
      isSetUp(catalogVideo) &&
      catalogVideo.videoType !== 'set_up_reps',
  );
  if (earlier.length === 0) return 'set_up_first_round';
  return earlier.length === 1 ? 'set_up_second_round' : 'set_up_later_rounds';
}

/** Chooses a clip. The choice is always the same, as the clip is loaded before it's queued. */
function choose(candidates: readonly CatalogVideo[], played: Entries): CatalogVideo | undefined {
  const wasPlayed = ({ videoMediaId }: CatalogVideo) =>
    played.some(({ catalogVideo }) => catalogVideo.videoMediaId === videoMediaId);
  const fresh = SEQUENCING_CONFIG.set_up.avoid_repeating_same_cue
    ? candidates.filter((clip) => !wasPlayed(clip))
    : [];
  const preferred = fresh.length > 0 ? fresh : candidates;
  return filterByVideoAngleRules(preferred, played)[0] ?? preferred[0];
}

/** The clips that introduce an exercise: first what it is, and then the number of repetitions. */
export function findSetupCombination(
  collection: readonly CatalogVideo[],
  played: Entries,
  { exerciseTypeId, repetitionsRequired }: RCatalogExercise,
): readonly CatalogVideo[] {
  const ofExercise = collection.filter((clip) => clip.exerciseTypeId === exerciseTypeId);
  const ofType = (type: VideoType) => ofExercise.filter(({ videoType }) => videoType === type);

  const wanted = ofType(getSetUpType(exerciseTypeId, played));
  const setUp = choose(wanted.length > 0 ? wanted : ofType('set_up_first_round'), played);

  const counts = ofType('set_up_reps').filter(
    ({ identifier }) => Number.parseInt(String(identifier), 10) === repetitionsRequired,
  );
  const before = setUp
    ? [...played, { catalogVideo: setUp, durationToPlay: Infinity, cuedAt: 0, payload: {} }]
    : played;
  const count = choose(counts, before);
  return [setUp, count].filter((clip) => clip !== undefined);
}
