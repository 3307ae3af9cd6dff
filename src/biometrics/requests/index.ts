export { getDeviceDataSource } from './getDeviceDataSource';
export {
  createMutationWithRetryMetricsClient,
  createQueryWithRetryMetricsClient,
} from './retrying/clients';
export type { RequestResult } from './retrying/startNetworkActionWithRetry';
export { translateUnit, type ScreenUnit } from './translateUnit';

// Requests about sessions.
export {
  MutationManualCreateActivitySession,
  MutationManualUpdateActivitySession,
} from './sessions/documents';
export { CreateInput, UpdateInput } from './sessions/inputs';
export type {
  CreateActivitySessionInput,
  SessionDataSource,
  UpdateActivitySessionInput,
} from './sessions/inputs';
export {
  findRefusedSession,
  findStoredSession,
  isVersionConflict,
  manualActivityMetricsSchemaRecorder,
  manualCreateActivitySession,
  manualDeleteActivitySession,
  ManualSessionTimeoutError,
  manualUpdateActivitySession,
} from './sessions/operations';
export {
  detailsSelection,
  movementFragments,
  movementsSelection,
  pausesSelection,
  selectSession,
  StoredSessionSchema,
  type ActivitySessionSummary,
  type StoredSession,
} from './sessions/StoredSession';

// The results of camera workouts.
export type {
  WorkoutsAIMovementErrors,
  WorkoutsAIMovementsFeature,
  WorkoutsAIMovementsRound,
  WorkoutsAIMovementsV2,
  WorkoutsAIMovementV2,
} from './sessions/movements';
export {
  ActivitySessionOrigin,
  MOVEMENT_ERROR_FIELDS,
  WorkoutsAIExercise,
} from './sessions/vocabulary';
