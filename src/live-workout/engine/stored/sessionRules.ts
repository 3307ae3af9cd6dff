import type { ActivitySessionSummary } from '#biometrics/requests';

import type { LiveWorkoutError, LiveWorkoutSession } from '../LiveWorkout';

/** One that is neither running nor paused. */
function isLiveWorkoutStopped({ sessionState, pauseStartTime }: LiveWorkoutSession) {
  return sessionState === 'autoStopped' || (sessionState === 'inactive' && !pauseStartTime);
}

/** Why no workout may start now. */
export function validateSesssionCreationRequest(
  held: LiveWorkoutSession | null,
): LiveWorkoutError | undefined {
  if (!held || isLiveWorkoutStopped(held)) return undefined;
  return { type: 'WorkoutAlreadyExistsError', currentLiveWorkout: held };
}

/** Why a pause, resume or stop isn't for the held workout. What it leaves out isn't checked. */
export function validateSessionEditRequest(
  held: LiveWorkoutSession | null,
  sessionID?: string,
  sequenceNumber?: string,
): LiveWorkoutError | undefined {
  if (!held) return { type: 'WorkoutNotExistsError' };
  if (sessionID && sessionID !== held.sessionID) {
    return { type: 'WorkoutNotExistsError', currentLiveWorkout: held };
  }
  if (sequenceNumber && Number(sequenceNumber) < Number(held.versionSequenceNumber)) {
    return { type: 'WorkoutVersionError', currentLiveWorkout: held };
  }
  return undefined;
}

export const incrementLiveWorkoutVersionId = (sequenceNumber: string) =>
  String(Number(sequenceNumber) + 1);

/** Until the service has said so, a session may earn points. */
export const isLiveWorkoutNoScoreSession = ({ scoreType }: LiveWorkoutSession): boolean =>
  scoreType === 'None';

export function parseSessionSummary(summary: ActivitySessionSummary | null): {
  parsedScore: number | null;
} {
  const amount = summary?.sessionScore?.amount;
  return { parsedScore: amount === undefined ? null : Math.trunc(amount) };
}
