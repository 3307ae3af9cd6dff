/** The folders in the cache of camera workouts. */
export const DirNames = {
  ASSETS: 'assets',
  ASSET_COLLECTION: 'asset_collection',
  /** The recordings. They are deleted before each workout. */
  CAMERA_RECORDINGS: 'camera_recordings',
  DEBUG: 'debug',
} as const;

/** The domain's name, which is part of every analytics event. */
export const BI_DOMAIN_NAME = 'WorkoutsAI';

/** The texts that the upload service expects. */
export const Ingestion = {
  // The ending of the field's name in each credential.
  CREDENTIALS_REGION_FIELD: 'Region',
  CREDENTIALS_BUCKET_FIELD: 'Bucket',
  CREDENTIALS_KEY_FIELD: 'Key',
  CREDENTIALS_ACCESS_KEY_FIELD: 'AccessKeyId',
  CREDENTIALS_SECRET_KEY_FIELD: 'SecretAccessKey',
  CREDENTIALS_TOKEN_FIELD: 'SessionToken',

  JSON_UPLOAD_TYPE: 'application/json',
  POSITIONING_ID: 'positioning',
  POSITIONING_CAMERA_ROLE: 'positioning',

  Files: {
    VIDEO_SEQUENCING_FILE_NAME: 'videoSequencing',
    EXERCISE_ADAPTION_FILE_NAME: 'exerciseAdaption',
    INTERACTIVE_PWS_FILE_NAME: 'interactivePws',
    POSE_EXTRACTOR_FILE_NAME: 'poseExtractor',
    REP_COUNT_FILE_NAME: 'repCount',
    ERROR_DETECTION_FILE_NAME: 'errorDetection',
    EXERCISE_ORCHESTRATOR_FILE_NAME: 'exerciseOrchestrator',
    AUTO_PAUSE_FILE_NAME: 'autoPause',
    EXERCISE_METADATA_FILE_NAME: 'exerciseMetadata',
    EXERCISE_VIDEO_FILE_NAME: 'exerciseVideo',
    KEYPOINTS_FILE_NAME: 'keypoints',
    POSITIONING_ORCHESTRATOR_FILE_NAME: 'positioningOrchestrator',
    POSITIONING_METADATA_FILE_NAME: 'positioningMetadata',
    POSITIONING_VIDEO_FILE_NAME: 'positioningVideo',
  },
} as const;
export type IngestionFileName = (typeof Ingestion.Files)[keyof typeof Ingestion.Files];
