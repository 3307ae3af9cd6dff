import type { ActivitySessionOrigin, SessionDataSource } from '#biometrics/requests';
import type { SessionSubtype } from '#platform/health-data';
import type { Refusals } from '#platform/outbox';

import type { LiveWorkoutPause, LiveWorkoutTime } from '../LiveWorkout';

interface StoredLiveWorkout {
  sessionID: string;
  startTime: LiveWorkoutTime;
  /** Null for one of an older version. */
  localTimeOffset: number | null;
  /** "Other" if the stored one can't be read. */
  activityType: SessionSubtype;
  /** Empty if the stored list can't be read. */
  pauseTimes: readonly LiveWorkoutPause[];
  /** Null until the service has it. */
  chronelSessionID: string | null;
  version: string | null;
  contentId: string | null;
  activitySessionOrigin: ActivitySessionOrigin | null;
  versionSequenceNumber: string;
  sessionActiveDuration: number | null;
  lastEventTimestamp: LiveWorkoutTime | null;
  /** Null for one of an older version: it's the present person's. */
  personId: string | null;
  /** The band that measured it, or none. Null if that wasn't known: then it's as it's sent. */
  dataSource: SessionDataSource | null;
}

/** What storage holds of the ongoing workout. Without a readable id and start there is none. */
export interface OngoingLiveWorkout extends StoredLiveWorkout {
  /** When it was stopped. */
  endTime: LiveWorkoutTime | null;
  pauseStartTime: LiveWorkoutTime | null;
  requestID: string | null;
  workflowId: string | null;
}

/** A workout that waits for the service: stopped, and not confirmed. */
export interface UnsavedLiveWorkout extends StoredLiveWorkout {
  endTime: LiveWorkoutTime;
  /** When the service refused it, or said that it was deleted. */
  deniedSince?: Refusals | null;
}
