// The names and types of camera workouts, for their own folders and for pages that show or start
// one. They are loaded at every start, so they must not ask the phone anything then.

// The stages of a workout.
export {
  CheckInGoal,
  CheckInLevel,
  ExerciseLevel,
  ExerciseStage,
  ExperienceStage,
  InstructionCard,
  RoundStage,
  WorkoutActivityState,
  WorkoutMode,
} from './stages';
export {
  DebugPrecondition,
  SetupPrecondition,
  WorkoutPrecondition,
  type WaiPrecondition,
} from './preconditions';
export type {
  WorkoutCancellation,
  WorkoutCompletionResult,
  WorkoutResultsProps,
} from './WorkoutCompletionResult';
export { rememberWorkoutOwner, type WorkoutOwner } from './workoutOwner';

// The phone's reports.
export {
  AssetType,
  AudioInterruptsState,
  CallState,
  InterruptType,
  OrchestratorState,
  PermissionStatus,
} from './phoneStates';

// Exercises, their clips and their form.
export { ExerciseTag, ExerciseTypeId, ExerciseTypeIdToExerciseTag } from './exercises';
export {
  ALL_VIDEO_ANGLES,
  motivationVideoTypes,
  VideoType,
  WorkoutVideoType,
  type VideoAngle,
} from './videos';
export {
  ExerciseError,
  POSSIBLE_REP_ERRORS,
  PREFIX_UNUSED_FORM_ERROR,
  RepErrorSeverity,
  type ReportedFormError,
} from './formErrors';
export { AdaptionAlgoRule } from './AdaptionAlgoRule';

// The names of movements in a workout's record, and the fields for their form errors.
export { ERROR_TO_DISPLAY_NAME } from './errorNames';
export { EXERCISE_TO_ERROR_INPUT } from './errorFields';
export { findFormErrors, getPerfectRepsCount, isSevere } from './goodForm';
export { MOVEMENT_TYPE_TO_DISPLAY_NAME } from './movementNames';
export { StatusSubCategory } from './StatusSubCategory';

// Stored values and uploads.
export { DEBUG_STORAGE_KEYS, PROD_STORAGE_KEYS, STORAGE_KEY } from './storageKeys';
export { BI_DOMAIN_NAME, DirNames, Ingestion, type IngestionFileName } from './constants';

// Experiments and the developer's options.
export {
  AIW_COHORTIXS,
  ForceTFLDelegate,
  MockCamVideoTypes,
  RivuzeStoreReviewCohortixGroup,
  UserPreviewModes,
  type AiwCohortix,
} from './developerOptions';

// Logging, timing and lists.
export { AiwLogger, LogTag, type TaggedLogger } from './AiwLogger';
export { DomainStats } from './DomainStats';
export { getDeviceCompatibilityStatus } from './compatibility';
export { listPickRandom, listRandomize } from './lists';
export { perfNow } from './perfNow';
export { DEFAULT_VOLUME_CONFIG } from './volumes';
