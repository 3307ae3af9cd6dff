import type { ActivitySessionSummary } from '#biometrics/requests';

import type { LiveWorkoutError, LiveWorkoutSession } from '../LiveWorkout';

/** Whether the workout is neither running nor paused. */
function isLiveWorkoutStopped({ sessionState, pauseStartTime }: LiveWorkoutSession) {
  return sessionState === 'autoStopped' || (sessionState === 'inactive' && !pauseStartTime);
}

/** Why no workout can start now. Undefined if one can. */
export function validateSesssionCreationRequest(
  held: LiveWorkoutSession | null,
): LiveWorkoutError | undefined {
  if (!held || isLiveWorkoutStopped(held)) return undefined;
  return { type: 'WorkoutAlreadyExistsError', currentLiveWorkout: held };
}

/**
 * Why a pause, resume or stop isn't for the held workout. The id and number are only checked if
 * they are given.
 */
export function validateSessionEditRequest(
  held: LiveWorkoutSession | null,
  sessionID?: string,
  sequenceNumber?: string,
): LiveWorkoutError | undefined {
  if (!held) return { type: 'WorkoutNotExistsError' };
  if (sessionID && sessionID !== held.sessionID) {
    return { type: 'WorkoutNotExistsError', currentLiveWorkout: held };
  }
  // The phone may have learned of the stop by asking the band, whose own request can be older.
  if (isLiveWorkoutStopped(held)) return undefined;
  if (sequenceNumber && Number(sequenceNumber) < Number(held.versionSequenceNumber)) {
    return { type: 'WorkoutVersionError', currentLiveWorkout: held };
  }
  return undefined;
}

export const incrementLiveWorkoutVersionId = (sequenceNumber: string) =>
  String(Number(sequenceNumber) + 1);

/** Whether the session earns no points. Until the service has said so, it may earn some. */
export const isLiveWorkoutNoScoreSession = ({ scoreType }: LiveWorkoutSession): boolean =>
  scoreType === 'None';

export function parseSessionSummary(summary: ActivitySessionSummary | null): {
  parsedScore: number | null;
} {
  const amount = summary?.sessionScore?.amount;
  return { parsedScore: amount === undefined ? null : Math.trunc(amount) };
}
