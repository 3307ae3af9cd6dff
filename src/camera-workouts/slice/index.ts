// The state of the running camera workout: its records, its actions and its progress. This folder
// is loaded at every start.

// Reading the state. To follow it, use `useStoreSelector((state) =>
// aiwStateOf(state).experienceState)`.
export { aiwReducer, aiwStateOf, getAiwState, isMockCamera, shouldHandleAction } from './store';
export { aiwActionCreators } from './actions';
export { forgetProfile } from './forgetProfile';

export type {
  FormErrors,
  HostedAssets,
  RAiwState,
  RCContextualRepCount,
  REventsState,
  RGeneralState,
  RHostedAsset,
} from './state';
export type {
  CatalogSound,
  CatalogVideo,
  RCatalogExercise,
  RCatalogFullStageVideos,
  RCatalogWorkoutProperties,
  VideoDescription,
} from './catalog';
export type {
  CheckInCatalogWorkout,
  RCheckInExercise,
  RCheckInState,
  RChcekInTime,
} from './checkIn';
export type { RExerciseState, RExperienceState, RRoundState, SequencedVideo } from './experience';

// Creating a workout's state.
export {
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
} from './experience';
export { checkInExperienceOf, toInteractiveState } from './toInteractiveState';

// A workout's progress.
export {
  catalogExerciseFromExerciseState,
  getCurrentExercise,
  getCurrentRound,
  getNextExercise,
  getNextRoundFirstExercise,
  isExperienceInterrupted,
  isOnLastRound,
  isRoundAtStage,
  notFinishedExerciseIndex,
  notFinishedRoundIndex,
} from './progress';
export {
  allExercisesOf,
  areSetupPreconditionsSatisfied,
  areWorkoutPreconditionsSatisfied,
  countCompletedExercisePerCircuit,
  countExercisesAndRepsOf,
  currentFormErrors,
  currentRepCount,
  generateRoundOutroVideos,
  getNextRoundsIndices,
  hostedAssetsOf,
  lastlyFinishedExercise,
  UnresolvedVideoAssetFromVideo,
  WORKOUT_THRESHOLDS,
  workoutExerciseTypeIds,
  workoutProgressOf,
  workoutWasRepsEngaged,
  type RUnresolvedVideoAsset,
} from './selectors';
