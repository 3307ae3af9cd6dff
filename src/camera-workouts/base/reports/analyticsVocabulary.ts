import { enumOf } from '#platform/utilities';

export const BIWorkflow = enumOf([
  'EXPERIENCE',
  'INITIALIZE',
  'SETUP_PAGES',
  'LEVELER',
  'POSITIONING',
  'TRAINER_INTRO',
  'WORKOUT_OVERVIEW',
  'WARMUP',
  'WARMUP_COMPLETE',
  'WORKOUT',
  'COOLDOWN',
  'COOLDOWN_COMPLETE',
  'CONGRATULATION',
  'DO_ROUND',
  'EXERCISE',
  'DO_EXERCISE',
]);
export type BIWorkflow = keyof typeof BIWorkflow;

export type BIWorkflowAction = 'START' | 'END' | 'CANCEL' | 'ERROR';

export const BIPageId = enumOf(['InstructionCards']);

export type StatusType =
  | 'WorkoutSetting'
  | 'DelegateSelected'
  | 'PersonDetectionPerformance'
  | 'AIExercisePerformance'
  | 'DeviceCompatibility'
  | 'WorkoutMode'
  | 'ChronelInputValidation'
  | 'ArvexArtifactMd5Validation'
  | 'IngestionUpload';

export type StatusName =
  | 'FtueStatus'
  | 'IsDeviceCompatible'
  | 'RequiredReps'
  | 'IsValidWaiChronelInput'
  | 'IsArvexArtifactMd5Valid'
  | 'IngestionUploadError';

export type MediaContentType = 'SOUND' | 'IMAGE' | 'VIDEO' | 'MEDIA_SERVICE';

export const MediaPlaybackErrorCodes = {
  LOAD_STREAM_ERR: 1,
  LOAD_LOCAL_ERR: 2,
  IOS_MEDIA_SERVICE_RESET: 3,
} as const;
export type MediaPlaybackErrorCodes =
  (typeof MediaPlaybackErrorCodes)[keyof typeof MediaPlaybackErrorCodes];
