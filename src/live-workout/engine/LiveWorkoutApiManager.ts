import type { ActivitySessionOrigin } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';

import type {
  LiveWorkoutFailure,
  LiveWorkoutOperationResult,
  LiveWorkoutTime,
} from './LiveWorkout';
import type { FinalSummaryCallback } from './LiveWorkoutUpdater';

export interface LiveWorkoutStateUpdate {
  type: 'sessionLastUpdateCallState';
  lastUpdateState: 'Success' | 'Failure';
}

export interface LiveWorkoutDataUpdate {
  type: 'activityScore';
  /** The points. Null after a failed update. */
  activityScore: number | null;
}

/** Starts and ends live workouts for screens, for the band and after a restart. */
export interface LiveWorkoutApiManager {
  /**
   * Returns without waiting. If the request has a bridge id, the phone's native side gets the
   * answer too.
   */
  startLiveWorkout: (
    activityType: SessionSubtype,
    origin: ActivitySessionOrigin,
    bridgeRequestID?: string,
    contentID?: string,
  ) => LiveWorkoutOperationResult;
  stopLiveWorkout: (
    sessionID?: string,
    bridgeRequestID?: string,
    finalSummaryCallback?: FinalSummaryCallback,
    sequenceNumber?: string,
    /** By default, the workout ends now. */
    options?: { endTime?: LiveWorkoutTime },
  ) => Promise<LiveWorkoutOperationResult>;
  pauseLiveWorkout: () => LiveWorkoutFailure | undefined;
  resumeLiveWorkout: () => Promise<LiveWorkoutFailure | undefined>;

  // Functions that add a listener, and return one that removes it.
  registerStateUpdateListener: (listener: (update: LiveWorkoutStateUpdate) => void) => () => void;
  registerDataUpdateListener: (listener: (update: LiveWorkoutDataUpdate) => void) => () => void;
}
