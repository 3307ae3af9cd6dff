/** The set-up pages wait for these. */
export const SetupPrecondition = {
  ZN_POSE_MODEL: 'PRE_ZN_POSE_MODEL_FETCHED',
  INITIAL_ASSETS_RESOLVED: 'PRE_INITIAL_ASSETS_RESOLVED',
  POSE_ORCHESTRATOR_ACTIVATED: 'PRE_POSE_ORCHESTRATOR_ACTIVATED',
  COMPATIBILITY_CHECK_FINISHED: 'COMPATIBILITY_CHECK_FINISHED',
} as const;

/** The trainer waits for these too. */
export const WorkoutPrecondition = {
  ASSETS_RESOLVED: 'PRE_ASSETS_RESOLVED',
  ZN_EXERCISE_MODELS: 'PRE_ZN_EXERCISE_MODELS_FETCHED',
  EXERCISE_ORCHESTRATOR_ACTIVATED: 'PRE_EXERCISE_ORCHESTRATOR_ACTIVATED',
} as const;

/** Registered with the others while recorded clips stand in for the camera. */
export const DebugPrecondition = {
  MOCK_CAM_PRECONDITIONS: 'PRE_MOCK_CAM_PRECONDITIONS',
} as const;

type ValueOf<Table> = Table[keyof Table];
export type SetupPrecondition = ValueOf<typeof SetupPrecondition>;
export type WorkoutPrecondition = ValueOf<typeof WorkoutPrecondition>;
export type DebugPrecondition = ValueOf<typeof DebugPrecondition>;
export type WaiPrecondition = SetupPrecondition | WorkoutPrecondition | DebugPrecondition;
