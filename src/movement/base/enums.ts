/** The steps of a capture. Logs and metrics use the numbers, so retired steps keep theirs. */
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

/** The person that the pictures show. */
export enum Gender {
  NEUTRAL = 0,
  FEMALE = 1,
  MALE = 2,
}

// The services read and write these texts, so they can't be changed here.

export enum SessionStatus {
  IN_PROGRESS = 'InProgress',
  COMPLETED = 'Completed',
  FAILED = 'Failed',
  DELETED = 'Deleted',
  CANCELED = 'Canceled',
}

/** How far the service is with one exercise. An answer with an unknown word can't be read. */
export enum ExerciseAlgoStatus {
  IN_PROGRESS = 'InProgress',
  COMPLETED = 'Completed',
  FAILED = 'Failed',
  NOT_STARTED = 'NotStarted',
}

/** What an orchestrated session is for. */
export type SessionType = 'EVALUATION' | 'CORRECTIVE';
