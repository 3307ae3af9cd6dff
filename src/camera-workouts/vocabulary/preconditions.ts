/** The preconditions of the set-up pages. */
export const SetupPrecondition = {
  ZN_POSE_MODEL: 'PRE_ZN_POSE_MODEL_FETCHED',
  INITIAL_ASSETS_RESOLVED: 'PRE_INITIAL_ASSETS_RESOLVED',
  POSE_ORCHESTRATOR_ACTIVATED: 'PRE_POSE_ORCHESTRATOR_ACTIVATED',
  COMPATIBILITY_CHECK_FINISHED: 'COMPATIBILITY_CHECK_FINISHED',
} as const;

/** The additional preconditions for the trainer to begin. */
export const WorkoutPrecondition = {
  ASSETS_RESOLVED: 'PRE_ASSETS_RESOLVED',
  ZN_EXERCISE_MODELS: 'PRE_ZN_EXERCISE_MODELS_FETCHED',
  EXERCISE_ORCHESTRATOR_ACTIVATED: 'PRE_EXERCISE_ORCHESTRATOR_ACTIVATED',
} as const;

/** This precondition is only registered if videos replace the camera's picture. */
export const DebugPrecondition = {
  MOCK_CAM_PRECONDITIONS: 'PRE_MOCK_CAM_PRECONDITIONS',
} as const;

type ValueOf<Table> = Table[keyof Table];
export type SetupPrecondition = ValueOf<typeof SetupPrecondition>;
export type WorkoutPrecondition = ValueOf<typeof WorkoutPrecondition>;
export type DebugPrecondition = ValueOf<typeof DebugPrecondition>;
export type WaiPrecondition = SetupPrecondition | WorkoutPrecondition | DebugPrecondition;
