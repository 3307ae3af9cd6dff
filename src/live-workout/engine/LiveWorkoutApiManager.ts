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
  /** Null after a failed update. */
  activityScore: number | null;
}

/** The one way in which screens, the band and a restart begin and end a live workout. */
export interface LiveWorkoutApiManager {
  /** Answers at once. A request with a bridge id is answered to the phone's native side too. */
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
    /** It ends now, unless given. */
    options?: { endTime?: LiveWorkoutTime },
  ) => Promise<LiveWorkoutOperationResult>;
  pauseLiveWorkout: () => LiveWorkoutFailure | undefined;
  resumeLiveWorkout: () => Promise<LiveWorkoutFailure | undefined>;

  // Both return what removes the listener.
  registerStateUpdateListener: (listener: (update: LiveWorkoutStateUpdate) => void) => () => void;
  registerDataUpdateListener: (listener: (update: LiveWorkoutDataUpdate) => void) => () => void;
}
