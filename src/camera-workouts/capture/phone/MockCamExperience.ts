import { ComponentTag, type MockCameraExperience } from '#camera-workouts/base';
import { MOCK_CAM_POSE_CLIP, type ContentServices } from '#camera-workouts/content';
import {
  catalogExerciseFromExerciseState,
  getAiwState,
  getCurrentExercise,
  isExperienceInterrupted,
  type RExerciseState,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';
import { describeError } from '#platform/utilities';

import type { AiwCameraManager } from './AiwCameraManager';

/** In these exercises, a repetition has two sides. The video only shows one, so it plays twice. */
const ALTERNATING_EXERCISES = new Set<ExerciseTypeId>([
  'alternating_v_up',
  'reverse_lunge',
  'curtsy_lunge',
  'plank_with_ankle_taps',
  't_push_up',
]);

/** The video repeats for about two minutes, as another one replaces it before then. */
const POSE_TIMES = 30;

interface Film {
  path: string | null | undefined;
  times: number;
}

/**
 * The video for an exercise, which plays once for each repetition. If it takes too long, the next
 * video replaces it.
 */
function getExerciseFilm(exercise: RExerciseState): Film {
  const { debugState, experienceState, generalState } = getAiwState();
  const { exerciseTypeId, repetitionsRequired } = catalogExerciseFromExerciseState(exercise);
  const isCheckIn = experienceState.workoutMode === 'CheckIn';
  const repetitions = isCheckIn ? generalState.checkinRequiredReps : repetitionsRequired;
  return {
    path: debugState.mockCamVideos.get(exerciseTypeId)?.exerciseCatalog.videoMediaId,
    times: Math.max(repetitions, 1) * (ALTERNATING_EXERCISES.has(exerciseTypeId) ? 2 : 1),
  };
}

/**
 * The video for the present moment: a person who exercises when they should, and otherwise stands
 * still while the camera is needed.
 */
function getFilm(exercise: RExerciseState | undefined): Film | undefined {
  const { assets, experienceState } = getAiwState();
  const { experienceStage, interruptState } = experienceState;
  if (experienceStage !== 'POSITIONING' && experienceStage !== 'WORKOUT') return undefined;
  const isInterrupted = isExperienceInterrupted(interruptState.interruptType);
  if (exercise?.exerciseStage === 'DO_EXERCISE' && !isInterrupted) return getExerciseFilm(exercise);
  return { path: assets.videos.get(MOCK_CAM_POSE_CLIP)?.localUri, times: POSE_TIMES };
}

interface Services extends Pick<ContentServices, 'logger' | 'assetsCache'> {
  cameraManager: Pick<AiwCameraManager, 'startStreamingSimuFrames'>;
}

export function createMockCamExperience({
  logger,
  assetsCache,
  cameraManager,
}: Services): MockCameraExperience {
  const log = logger.withTag(ComponentTag.Camera);
  /**
   * The moment for which the present video was chosen, as a screen may report the same one twice.
   */
  let shownFor = '';

  async function show() {
    const { experienceState } = getAiwState();
    const { experienceStage, interruptState } = experienceState;
    const exercise = getCurrentExercise(experienceState);
    const step = `${exercise?.adaptationId} ${exercise?.exerciseStage}`;
    const moment = `${experienceStage} ${interruptState.interruptType} ${step}`;
    if (moment === shownFor) return;
    shownFor = moment;

    const film = getFilm(exercise);
    if (!film) return;
    try {
      if (!film.path) throw new Error('Its film is not on the phone');
      await cameraManager.startStreamingSimuFrames(film.path, film.times);
    } catch (error) {
      log.error(`The mock camera shows nothing, [moment=${moment}]: ${describeError(error)}`);
      if (shownFor === moment) shownFor = '';
    }
  }

  return {
    startMockCamVideosDownload: (kind) => void assetsCache.downloadMockCamVideos(kind),
    onInterruptTypeChanged: () => void show(),
    onExperienceExerciseStageChanges: () => void show(),
  };
}
