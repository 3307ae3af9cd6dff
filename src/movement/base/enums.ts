/** Where a capture stands. Logs and metrics know the numbers, so those out of use keep theirs. */
export enum ExerciseStatus {
  UNINITIALIZED = 0,
  POSITIONING = 1,
  POSE_CHECK = 2,
  DEPRECATED_TITLE = 3,
  DEPRECATED_INSTRUCTIONS = 4,
  CAPTURE = 5,
  SUCCESS = 6,
  END = 7,
  DEPRECATED_AUTOPAUSE = 8,
  AUTOPAUSE_POSITIONING = 9,
  APP_INACTIVE = 10,
}

/** Whom the pictures show. */
export enum Gender {
  NEUTRAL = 0,
  FEMALE = 1,
  MALE = 2,
}

// What the services write and read. So these texts are theirs.

export enum SessionStatus {
  IN_PROGRESS = 'InProgress',
  COMPLETED = 'Completed',
  FAILED = 'Failed',
  DELETED = 'Deleted',
  CANCELED = 'Canceled',
}

/** How far the service is with one exercise. An answer with any other word can't be read. */
export enum ExerciseAlgoStatus {
  IN_PROGRESS = 'InProgress',
  COMPLETED = 'Completed',
  FAILED = 'Failed',
  NOT_STARTED = 'NotStarted',
}

/** What an orchestrated session is for. */
export type SessionType = 'EVALUATION' | 'CORRECTIVE';
