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
  /** The clip to load in the background. */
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

/** The clip of a stage that only has one. */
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
  // The next clips aren't queued yet, so they are chosen here.
  if (!exercise) throw new Error('No currentExercise during WORKOUT');
  if (exercise.exerciseStage === 'INTRO') return { currentVideo: setUpOf(exercise) };
  if (exercise.exerciseStage === 'OUTRO' && nextExercise) {
    return { currentVideo: setUpOf(nextExercise) };
  }
  throw new Error('Unexpected - no current or next video in chooseVideos');
}

/**
 * The current clip of an interactive workout, and the next one. Throws if there's nothing to show.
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
    // The phone is being positioned again during the workout.
    if (stage === 'POSITIONING') {
      return { nextVideo: eventsState.interruptedVideo?.catalogVideo ?? nextVideo };
    }
    return { currentVideo: chooseFullStageCatalogVideo(stage, state), nextVideo };
  }

  const { currentVideo, nextVideo } = choose();
  // The same clip can't play and be loaded at the same time.
  const isSame = currentVideo && currentVideo.videoMediaId === nextVideo?.videoMediaId;
  return { currentVideo, nextVideo: isSame ? undefined : nextVideo };
}
