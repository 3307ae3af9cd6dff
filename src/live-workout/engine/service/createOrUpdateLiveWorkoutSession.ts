import type { StoredSession } from '#biometrics/requests';

import type { UnsavedLiveWorkout } from '../stored/OngoingLiveWorkout';

/** What the service is told of a workout. A waiting record fits. */
export type LiveWorkoutToStore = Pick<
  UnsavedLiveWorkout,
  | 'sessionID'
  | 'startTime'
  | 'endTime'
  | 'activityType'
  | 'pauseTimes'
  | 'contentId'
  | 'activitySessionOrigin'
  | 'chronelSessionID'
  | 'version'
>;

export type StoringOutcome =
  /** The service has just what was sent. */
  | { type: 'Stored'; session: StoredSession }
  /** It may go well another time: no network, no band, a service that is ill, another person. */
  | { type: 'Failed' }
  /** `read` has called it off. */
  | { type: 'Dropped' }
  /** The service had it, and knows it no longer. It must not come back. */
  | { type: 'Deleted' }
  /** The service would never take it. */
  | { type: 'Refused' };

/**
 * Brings the service's record of a workout to what the phone has: once, for at most a few calls.
 * One runs at a time for each session, those of the waiting records included.
 *
 * `read` is asked before each call, so that it takes the workout as it is then; null calls it off.
 */
export function createOrUpdateLiveWorkoutSession(
  _sessionID: string,
  _read: () => LiveWorkoutToStore | null | Promise<LiveWorkoutToStore | null>,
): Promise<StoringOutcome> {
  return Promise.resolve({ type: 'Failed' });
}
