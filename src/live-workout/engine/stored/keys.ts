const ongoing = <Name extends string>(name: Name) =>
  `ACTIVITY_ONGOING_LIVE_WORK_OUT_${name}` as const;

/** The keys of the ongoing workout. All values are texts. */
export const ONGOING_KEYS = {
  startTime: ongoing('SESSION_START_TIME'),
  localTimeOffset: ongoing('SESSION_LOCAL_TIME_OFFSET'),
  stopTime: ongoing('SESSION_STOP_TIME'),
  activityType: ongoing('SESSION_TYPE'),
  sessionID: ongoing('SESSION_ID'),
  version: ongoing('SESSION_VERSION'),
  scoreType: ongoing('SESSION_SCORE_TYPE'),
  score: ongoing('SESSION_SCORE'),
  requestID: ongoing('SESSION_REQUEST_ID'),
  /** The pauses, as a JSON list. */
  pauseTimes: ongoing('SESSION_PAUSE_TIMES'),
  pauseStartTime: ongoing('SESSION_PAUSE_START_TIME'),
  chronelSessionID: ongoing('SESSION_CHRONEL_SESSION_ID'),
  contentId: ongoing('SESSION_CONTENT_ID'),
  activitySessionOrigin: ongoing('SESSION_ACTIVITY_SESSION_ORIGIN'),
  versionSequenceNumber: ongoing('SESSION_VERSION_SEQUENCE_NUMBER'),
  sessionActiveDuration: ongoing('SESSION_ACTIVE_DURATION'),
  bandChangeTime: ongoing('SESSION_BAND_CHANGE_TIME'),
  lastEventTimestamp: ongoing('LAST_EVENT_TIMESTAMP'),
  /** The id of the workout's person. */
  personId: ongoing('SESSION_PERSON_ID'),
  /** The band, as JSON. */
  dataSource: ongoing('SESSION_DATA_SOURCE'),
} as const;

/** The workflow id of the running workout's analytics, kept by `WorkflowInstanceManager`. */
export const LIVE_WORKOUT_WORKFLOW_KEY = ongoing('SESSION_WORKFLOW_ID');

/** A JSON list of the ids under which the waiting workouts are stored. */
export const UNSAVED_IDS_KEY = 'ACTIVITY_UNSAVED_LIVE_WORK_OUT_SESSION_ID_LIST';
