// Decides what happens in a workout, and when. These are pure functions of the workout's state. The
// callers carry out the results, and no other code decides.

export {
  experienceStagesOrder,
  getNextStage,
  hasControlScreen,
  IN_FRAME_DELAY,
  isCameraMounted,
  isInFrameTimed,
  isScreenKeptAwake,
  isTrainerShown,
  isWaitingForPreconditions,
  STAGE_RULES,
  type MusicCategory,
} from './stages';
export {
  getInstructionsArrayWithMandatoryCards,
  shouldSkipNextPage,
  shouldSkipSetupPages,
} from './instructionCards';
export {
  getWorkoutMoment,
  takeWorkoutStep,
  type WorkoutEffect,
  type WorkoutEvent,
  type WorkoutMoment,
} from './steps';
export {
  followFilm,
  getFilmPositionAfterSkip,
  getNextPartStart,
  getRemainingExerciseTime,
  getVideosAndRoundsIntroStartAt,
  isAtActiveExercise,
} from './checkIn';
export {
  doesBackLeave,
  getInterrupt,
  isOutOfFrameTimed,
  isPhoneMoved,
  OUT_OF_FRAME_DELAY,
  resumeWorkout,
  type InterruptMoment,
} from './interrupts';
export {
  getExerciseCommand,
  getExerciseOfFormErrors,
  getExerciseOfRepetition,
  getPoseCommand,
  type ExerciseCommand,
} from './orchestrators';
export { canSkipExercise, canSkipVideo, getInterruptOverlay, isCardShown } from './overlays';
export {
  getLastSecondOfExercise,
  getMusic,
  getRepetitionDing,
  getRoundCues,
  isMusicPaused,
} from './sounds';
