// The state of the camera workout that runs: its records, the actions that change it, and how far it
// has come. Every start loads this room.

// Reading it. `useStoreSelector((state) => aiwStateOf(state).experienceState)` follows it.
export { aiwReducer, aiwStateOf, getAiwState, isMockCamera, shouldHandleAction } from './store';
export { aiwActionCreators } from './actions';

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

// A workout that begins.
export {
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
} from './experience';
export { checkInExperienceOf, toInteractiveState } from './toInteractiveState';

// How far it has come.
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
