import { enumOf } from '#platform/utilities';

/** The stages, in their order in a workout. */
export const ExperienceStage = enumOf([
  'INITIALIZE',
  'SETUP_PAGE',
  'LEVELER',
  'POSITIONING',
  'TRAINER_INTRO',
  'WORKOUT_OVERVIEW',
  'WARMUP',
  'WARMUP_COMPLETE',
  'WORKOUT',
  'COOLDOWN',
  'COOLDOWN_COMPLETE',
  'TRAINER_OUTRO',
  'CONGRATULATION',
]);
export type ExperienceStage = keyof typeof ExperienceStage;

export const RoundStage = enumOf(['INIT_ROUND', 'DO_ROUND', 'ROUND_OUTRO', 'DONE']);
export type RoundStage = keyof typeof RoundStage;

export const ExerciseStage = enumOf(['INTRO', 'DO_EXERCISE', 'OUTRO', 'DONE']);
export type ExerciseStage = keyof typeof ExerciseStage;

export const WorkoutActivityState = enumOf([
  'INIT',
  'NORMAL',
  'SLOW_PACE',
  'FAST_PACE',
  'REST',
  'WAITING',
  'INACTIVE',
  'WORKOUT_STOPPED',
]);
export type WorkoutActivityState = keyof typeof WorkoutActivityState;

/** The levels, with the easiest first. */
export const ExerciseLevel = enumOf(['BASIC', 'MEDIUM', 'ADVANCED']);
export type ExerciseLevel = keyof typeof ExerciseLevel;

export const WorkoutMode = enumOf(['Interactive', 'CheckIn']);
export type WorkoutMode = keyof typeof WorkoutMode;

export const CheckInGoal = enumOf([
  'MoveBetter',
  'ImproveCardio',
  'ReduceFat',
  'StayActive',
  'BuildMuscle',
]);
export type CheckInGoal = keyof typeof CheckInGoal;

export const CheckInLevel = enumOf(['Beginning', 'Intermediate', 'Advanced']);
export type CheckInLevel = keyof typeof CheckInLevel;

/** The cards that can show before a workout. */
export const InstructionCard = enumOf([
  'CAMERA',
  'LOADING_DATA',
  'FTUE_VIDEO',
  'FTUE_CHECKLIST',
  'MIRRORING',
  'DEVICE_CHECK',
  'UNSUPPORTED_DEVICE',
]);
export type InstructionCard = keyof typeof InstructionCard;
