/*
 * Gathers what the choice of a clip depends on: the store's current state, plus a memory that this
 * closure keeps between calls. Starting an exercise sets its playable clips and marks where its
 * part of the played list begins, so that has to happen before the recent clips are read. Form
 * errors then flow into a short window and into lasting maxima. Each request for constraint props
 * joins this memory with a fresh reading of the store.
 */
import type { BaseServices } from '#camera-workouts/base';
import {
  allExercisesOf,
  catalogExerciseFromExerciseState,
  currentRepCount,
  getAiwState,
  getCurrentExercise,
  getCurrentRound,
  isExperienceInterrupted,
  type CatalogVideo,
  type FormErrors,
  type RCatalogExercise,
  type SequencedVideo,
} from '#camera-workouts/slice';
import { perfNow, type ExerciseTypeId, type TaggedLogger } from '#camera-workouts/vocabulary';

import { nonZeroRepsSince } from '../cues/clipHistory';
import type { ConstraintProps, CueDebugRecorder, FormErrorAverages } from '../cues/ConstraintProps';
import { calculateFormErrorAverages, severitiesOf } from '../cues/formErrorAverages';
import { SEQUENCING_CONFIG } from '../cues/sequencingConfig';
import type { WorkoutActivity } from './WorkoutActivityMonitor';

export type Situation = ReturnType<typeof createSituation>;

/** What is known about the current exercise. */
interface Present {
  exercise?: RCatalogExercise;
  clips: readonly CatalogVideo[];
  latestRepTimestampMs: number;
  workoutActivity: WorkoutActivity;
}

const getExperience = () => getAiwState().experienceState;

/** The stage of the current exercise. Undefined between two rounds. */
export function getExerciseStage() {
  const experience = getExperience();
  // The round's stage decides first. In any stage other than DO_ROUND, the exercise's own stage
  // isn't looked at.
  const isInRound = getCurrentRound(experience)?.roundStage === 'DO_ROUND';
  return isInRound ? getCurrentExercise(experience)?.exerciseStage : undefined;
}

/** The clips that have an address, as others can't be played. */
function verifiedVideoCollectionOf(clips: readonly CatalogVideo[], log: TaggedLogger) {
  const { assets, experienceState } = getAiwState();
  // These types only limit what is logged as missing. A clip of an exercise outside the workout is
  // dropped without a log entry, and a playable one is kept.
  const types = new Set<ExerciseTypeId>(['any_exercise', 'not_defined']);
  for (const exercise of allExercisesOf(experienceState)) {
    types.add(catalogExerciseFromExerciseState(exercise).exerciseTypeId);
  }
  const isPlayable = ({ videoMediaId }: CatalogVideo) =>
    Boolean(assets.videos.get(videoMediaId)?.hostedUri);
  const missing = clips.filter((clip) => types.has(clip.exerciseTypeId) && !isPlayable(clip));
  if (missing.length > 0) log.error(`Some videos are missing uris ${missing.length}`);
  return clips.filter(isPlayable);
}

/** The situation by which the trainer's next clip is chosen. */
export function createSituation(
  log: TaggedLogger,
  { statumState }: Pick<BaseServices, 'statumState'>,
  debug: CueDebugRecorder,
) {
  // The object is handed out once and then changed in place, so callers that took it out of the
  // situation keep seeing current values. Replacing it would leave them with the old exercise.
  const present: Present = {
    clips: [],
    latestRepTimestampMs: 0,
    workoutActivity: { state: 'INIT', changedOn: 0 },
  };
  // The index in the list of played clips at which the current exercise starts.
  let playedBefore = 0;
  let recentFormErrors: readonly FormErrors[] = [];
  const pastFormErrorsMaxima = new Map<ExerciseTypeId, FormErrorAverages>();
  // With this start value, no repetition is older than the last interruption until there has been
  // one.
  let interruptedAt = -Infinity;

  const stopFollowing = statumState.subscribeWith(
    'interruptOfClips',
    ({ experienceState }) => experienceState.interruptState.interruptType,
    (type) => {
      if (isExperienceInterrupted(type)) interruptedAt = perfNow();
    },
  );

  /** The clips of this exercise, including the current one. */
  function getRecentVideos(areUpcomingIncluded = false): readonly SequencedVideo[] {
    const { videosAlreadyPlayed, videosInPlaylist } = getExperience().interactiveState;
    // The first entry is the current clip. With a mark of 5, seven played clips and two in the
    // playlist, the result has three clips, or four with upcoming ones.
    const queued = areUpcomingIncluded ? videosInPlaylist : videosInPlaylist.slice(0, 1);
    return [...videosAlreadyPlayed.slice(playedBefore), ...queued];
  }

  const getFormErrorAverages = () => calculateFormErrorAverages(recentFormErrors);

  return {
    present,
    getRecentVideos,
    getFormErrorAverages,
    dispose: stopFollowing,

    begin(exercise: RCatalogExercise, collection: readonly CatalogVideo[]) {
      present.exercise = exercise;
      present.clips = verifiedVideoCollectionOf(collection, log);
      // A clip that is still playing isn't in the played list yet, so it will later count as one
      // of the new exercise. The error window is emptied below, but the maxima stay, as they are
      // kept by exercise type for later rounds.
      playedBefore = getExperience().interactiveState.videosAlreadyPlayed.length;
      recentFormErrors = [];
    },

    updateRecentFormErrors({ exerciseTypeId }: RCatalogExercise, errors: FormErrors) {
      const {
        minimum_recent_average_severity: minimum,
        window_size_for_average_calculation: size,
      } = SEQUENCING_CONFIG.form_feedback;
      // Only the newest entries stay. With a size of 3, a fourth one pushes out the first.
      recentFormErrors = [...recentFormErrors, errors].slice(-size);

      const maxima = pastFormErrorsMaxima.get(exerciseTypeId) ?? {};
      // A maximum can only rise. With a minimum of 2 and a stored maximum of 3, a severity of 2
      // changes nothing and one of 4 replaces it. These are severities of single updates, not
      // averages.
      const raised = severitiesOf(errors).filter(
        ([error, severity]) => severity >= minimum && severity > (maxima[error] ?? 0),
      );
      pastFormErrorsMaxima.set(exerciseTypeId, { ...maxima, ...Object.fromEntries(raised) });
    },

    getConstraintProps(
      { exerciseTypeId, repetitionsRequired }: RCatalogExercise,
      recentVideos: readonly SequencedVideo[],
      isRevalidating = false,
    ): ConstraintProps {
      const { experienceState, eventsState } = getAiwState();
      const { videosAlreadyPlayed, videosInPlaylist } = experienceState.interactiveState;
      const { workoutReps } = eventsState.ame;
      const { workoutActivity } = present;
      const repCount = currentRepCount(eventsState);
      const shortest = SEQUENCING_CONFIG.short_exercises.rep_count_upper_range_for_short_exercise;
      // The caller passes the recent clips, as it decides whether queued ones count. The
      // repetitions left aren't limited to zero: 12 counted of 10 required gives -2.
      return {
        repCount,
        repCountSinceLastInterrupt: nonZeroRepsSince(workoutReps, interruptedAt).length,
        repsLeft: repetitionsRequired - repCount,
        isShortExercise: repetitionsRequired <= shortest,
        formErrorAverages: getFormErrorAverages(),
        pastFormErrorsMaxima: pastFormErrorsMaxima.get(exerciseTypeId) ?? {},
        recentVideos,
        allPlayedVideos: videosAlreadyPlayed,
        allPlayedVideosAndCurrent: [...videosAlreadyPlayed, ...videosInPlaylist.slice(0, 1)],
        isUserSlowPaced: workoutActivity.state === 'SLOW_PACE',
        isUserFastPaced: workoutActivity.state === 'FAST_PACE',
        experienceState,
        workoutActivity,
        isRevalidating,
        workoutReps,
        exerciseTypeId,
        debug,
      };
    },
  };
}
