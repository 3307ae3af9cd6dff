import type { ActivitySessionOrigin, StoredSession } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';

/** ISO 8601 in UTC, with milliseconds and "Z". */
export type LiveWorkoutTime = string;

export interface LiveWorkoutPause {
  pauseStartTime: LiveWorkoutTime;
  pauseEndTime: LiveWorkoutTime;
}

export const LiveWorkoutSessionType = {
  /** The service doesn't know it yet: the next update creates it. */
  LOCAL_SESSION: 'localSession',
  TELVO_SESSION: 'telvoSession',
} as const;

interface CommonFields {
  /** The phone makes it, and the service's record has the same. */
  sessionID: string;
  activityType: SessionSubtype;
  startTime: LiveWorkoutTime;
  /** From UTC in hours, where it began. Missing in one of an older version. */
  localTimeOffset?: number;
  /** Of a stopped one. */
  endTime?: LiveWorkoutTime;
  /** "inactive" is paused or stopped. "autoStopped" has reached the longest time. */
  sessionState: 'active' | 'inactive' | 'autoStopped';
  /** Those that have ended. */
  pauseTimes: readonly LiveWorkoutPause[];
  /** Of the pause that goes on. */
  pauseStartTime?: LiveWorkoutTime;
  /** The program's workout that is followed. */
  contentID?: string;
  activitySessionOrigin: ActivitySessionOrigin;
  /** Of the band or player that began it: the same request may come again. */
  requestID?: string;
  /** A decimal text that rises with each pause, resume and stop. A band counts only its own. */
  versionSequenceNumber: string;
  /** Of the latest change on the band that the phone knows. */
  bandChangeTime?: LiveWorkoutTime;
  /** In seconds, up to then, as the band counts it. */
  sessionActiveDuration?: number;
  /** When it was last seen to go on, by an update or by the band. */
  lastEventTimestamp?: LiveWorkoutTime;
  /** Missing until the service was asked, and null if it doesn't tell. "None" earns no points. */
  scoreType?: string | null;
}

interface LocalSession extends CommonFields {
  type: typeof LiveWorkoutSessionType.LOCAL_SESSION;
}

interface TelvoSession extends CommonFields {
  type: typeof LiveWorkoutSessionType.TELVO_SESSION;
  chronelSessionID: string;
  /** The service refuses an update with any other than its latest. */
  activityVersion: string;
}

/** A change makes a new record, so that whoever holds one can compare. */
export type LiveWorkoutSession = LocalSession | TelvoSession;

export interface LiveWorkoutError {
  type:
    | 'WorkoutAlreadyExistsError'
    | 'WorkoutNotExistsError'
    | 'WorkoutVersionError'
    | 'WorkoutOperationFailedError';
  currentLiveWorkout?: LiveWorkoutSession;
}

export interface LiveWorkoutFailure {
  type: 'Failure';
  error: LiveWorkoutError;
}

export type LiveWorkoutOperationResult =
  | LiveWorkoutFailure
  /** `data` is the service's record as the last update that succeeded has left it. */
  | { type: 'Success'; currentLiveWorkout: LiveWorkoutSession; data?: StoredSession }
  /** The final summary will be told once the last update has ended. */
  | { type: 'Pending'; currentLiveWorkout: LiveWorkoutSession };

type UpdateState = 'Success' | 'Failure';

export type LiveWorkoutUpdate =
  | {
      updateType: 'sessionScoreUpdate';
      /** Null after a failed update. */
      parsedScore: number | null;
    }
  | {
      updateType: 'sessionStateUpdate';
      sessionState: LiveWorkoutSession['sessionState'];
      workoutSessionID: string;
      lastUpdateState: UpdateState;
    }
  | {
      updateType: 'sessionLastUpdateCallState';
      sessionId: string | null;
      lastUpdateState: UpdateState;
      latestSummary: StoredSession['sessionSummary'];
    };

/**
 * Hears of each update. A session's last one comes exactly once, however it has ended. It may come
 * after the next workout has begun: `workoutSessionID` tells which is meant.
 */
export type LiveWorkoutUpdateListener = (
  isLastUpdate: boolean,
  updates: readonly LiveWorkoutUpdate[],
) => void;
