import { experienceStagesOrder, isCardShown } from '#camera-workouts/rules';
import {
  catalogExerciseFromExerciseState,
  getCurrentExercise,
  getCurrentRound,
  getNextExercise,
  getNextRoundFirstExercise,
  type CatalogVideo,
  type RAiwState,
  type RCatalogFullStageVideos,
  type RExerciseState,
} from '#camera-workouts/slice';
import type { ExperienceStage } from '#camera-workouts/vocabulary';

import { findSetupCombination } from './findSetupCombination';

export interface ChosenVideos {
  currentVideo?: CatalogVideo;
  /** To be loaded meanwhile. */
  nextVideo?: CatalogVideo;
}

const VIDEO_OF_STAGE: Readonly<Partial<Record<ExperienceStage, keyof RCatalogFullStageVideos>>> = {
  TRAINER_INTRO: 'trainerIntro',
  WORKOUT_OVERVIEW: 'workoutOverviewCard',
  WARMUP: 'warmup',
  WARMUP_COMPLETE: 'warmupCompleteCard',
  COOLDOWN: 'cooldown',
  COOLDOWN_COMPLETE: 'cooldownCompleteCard',
  TRAINER_OUTRO: 'trainerOutro',
};

/** Of a stage that has one clip alone. */
function chooseFullStageCatalogVideo(
  stage: ExperienceStage | undefined,
  state: RAiwState,
): CatalogVideo | undefined {
  const role = stage && VIDEO_OF_STAGE[stage];
  const { fullStageVideos } = state.experienceState.workoutProperties;
  return role && !isCardShown(stage, state) ? fullStageVideos[role] : undefined;
}

function chooseInWorkout(
  state: RAiwState,
  setUpOf: (exercise: RExerciseState | undefined) => CatalogVideo | undefined,
): ChosenVideos {
  const { experienceState, generalState } = state;
  const round = getCurrentRound(experienceState);
  if (!round) throw new Error('No round state during WORKOUT');

  const [current, upcoming] = experienceState.interactiveState.videosInPlaylist;
  const exercise = getCurrentExercise(experienceState);
  const nextExercise = getNextExercise(experienceState);
  const { outroVideo } = round.roundProperties;

  const hasPlayedAll = exercise?.exerciseStage === 'OUTRO' && !current && !nextExercise;
  const isRoundOver =
    round.roundStage === 'ROUND_OUTRO' ||
    (round.roundStage === 'DO_ROUND' && hasPlayedAll && !generalState.isAdjustWorkoutFlowEnabled);
  if (isRoundOver) {
    const nextVideo =
      setUpOf(getNextRoundFirstExercise(experienceState)) ??
      chooseFullStageCatalogVideo('COOLDOWN', state);
    return { currentVideo: outroVideo, nextVideo };
  }

  if (current) {
    const nextVideo = upcoming?.catalogVideo ?? setUpOf(nextExercise) ?? outroVideo;
    return { currentVideo: current.catalogVideo, nextVideo };
  }
  // Nothing is queued yet of what comes next.
  if (!exercise) throw new Error('No currentExercise during WORKOUT');
  if (exercise.exerciseStage === 'INTRO') return { currentVideo: setUpOf(exercise) };
  if (exercise.exerciseStage === 'OUTRO' && nextExercise) {
    return { currentVideo: setUpOf(nextExercise) };
  }
  throw new Error('Unexpected - no current or next video in chooseVideos');
}

/**
 * The clip that an interactive workout shows now, and the one that follows. It throws where nothing
 * can be shown.
 */
export function chooseVideos(state: RAiwState): ChosenVideos {
  const { assets, eventsState, experienceState } = state;
  const { experienceStage: stage, interactiveState } = experienceState;
  const { videosAlreadyPlayed, videosInPlaylist } = interactiveState;
  const played = [...videosAlreadyPlayed, ...videosInPlaylist.slice(0, 1)];

  function setUpOf(exercise: RExerciseState | undefined) {
    if (!exercise) return undefined;
    const catalogExercise = catalogExerciseFromExerciseState(exercise);
    return findSetupCombination(assets.reducedVideoCollection, played, catalogExercise)[0];
  }

  function choose(): ChosenVideos {
    if (stage === 'WORKOUT') return chooseInWorkout(state, setUpOf);
    const order = experienceStagesOrder.Interactive;
    const nextStage = order[order.indexOf(stage) + 1];
    const nextVideo =
      nextStage === 'WORKOUT'
        ? setUpOf(getCurrentExercise(experienceState))
        : chooseFullStageCatalogVideo(nextStage, state);
    // The phone was set up again in the middle of the workout.
    if (stage === 'POSITIONING') {
      return { nextVideo: eventsState.interruptedVideo?.catalogVideo ?? nextVideo };
    }
    return { currentVideo: chooseFullStageCatalogVideo(stage, state), nextVideo };
  }

  const { currentVideo, nextVideo } = choose();
  // One clip can't be shown and loaded at once.
  const isSame = currentVideo && currentVideo.videoMediaId === nextVideo?.videoMediaId;
  return { currentVideo, nextVideo: isSame ? undefined : nextVideo };
}
