import type { ActivitySessionOrigin, StoredSession } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';

/** A time in ISO 8601, in UTC, with milliseconds and "Z". */
export type LiveWorkoutTime = string;

export interface LiveWorkoutPause {
  pauseStartTime: LiveWorkoutTime;
  pauseEndTime: LiveWorkoutTime;
}

export const LiveWorkoutSessionType = {
  /** The service doesn't know this session yet. The next update creates it. */
  LOCAL_SESSION: 'localSession',
  TELVO_SESSION: 'telvoSession',
} as const;

interface CommonFields {
  /** The session's id. The phone creates it, and the service uses the same. */
  sessionID: string;
  activityType: SessionSubtype;
  startTime: LiveWorkoutTime;
  /**
   * The difference from UTC in hours, where the workout began. Workouts of older versions don't
   * have it.
   */
  localTimeOffset?: number;
  /** When the workout was stopped. */
  endTime?: LiveWorkoutTime;
  /**
   * "inactive" is paused or stopped. "autoStopped" means that the workout has reached the longest
   * time.
   */
  sessionState: 'active' | 'inactive' | 'autoStopped';
  /** The pauses that have ended. */
  pauseTimes: readonly LiveWorkoutPause[];
  /** When the present pause began. */
  pauseStartTime?: LiveWorkoutTime;
  /** The program's workout that the person follows. */
  contentID?: string;
  activitySessionOrigin: ActivitySessionOrigin;
  /**
   * The id of the request by which a band or player began the workout, as the same request may come
   * again.
   */
  requestID?: string;
  /**
   * A decimal number as text, which rises with each pause, resume and stop. A band only counts its
   * own.
   */
  versionSequenceNumber: string;
  /** The time of the latest change on the band that the phone knows. */
  bandChangeTime?: LiveWorkoutTime;
  /** The active seconds until the band's latest change, as the band counts them. */
  sessionActiveDuration?: number;
  /** When an update or the band last showed that the workout was still running. */
  lastEventTimestamp?: LiveWorkoutTime;
  /**
   * How the workout earns points; "None" means that it doesn't. Missing until the service was
   * asked, and null if it doesn't tell.
   */
  scoreType?: string | null;
}

interface LocalSession extends CommonFields {
  type: typeof LiveWorkoutSessionType.LOCAL_SESSION;
}

interface TelvoSession extends CommonFields {
  type: typeof LiveWorkoutSessionType.TELVO_SESSION;
  chronelSessionID: string;
  /** The latest version of the service's record. The service refuses an update with any other. */
  activityVersion: string;
}

/** The running workout. Each change creates a new object, so that two can be compared. */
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
  /** The last update has succeeded. `data` is the service's record after it. */
  | { type: 'Success'; currentLiveWorkout: LiveWorkoutSession; data?: StoredSession }
  /** The final summary follows when the last update has ended. */
  | { type: 'Pending'; currentLiveWorkout: LiveWorkoutSession };

type UpdateState = 'Success' | 'Failure';

export type LiveWorkoutUpdate =
  | {
      updateType: 'sessionScoreUpdate';
      /** The points. Null after a failed update. */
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
 * Called after each update. A session's last update is reported exactly once, however the session
 * has ended. This may be after the next workout has begun, so check `workoutSessionID`.
 */
export type LiveWorkoutUpdateListener = (
  isLastUpdate: boolean,
  updates: readonly LiveWorkoutUpdate[],
) => void;
