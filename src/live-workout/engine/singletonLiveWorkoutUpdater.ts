import { advance } from './advance';
import { heldSession } from './heldSession';
import { addListener } from './listeners';
import {
  LiveWorkoutSessionType,
  type LiveWorkoutFailure,
  type LiveWorkoutOperationResult,
} from './LiveWorkout';
import type { LiveWorkoutUpdater } from './LiveWorkoutUpdater';
import { rebase } from './rebase';
import { pauseAt, resumeAt, stopAt } from './sessionChanges';
import { validateSesssionCreationRequest, validateSessionEditRequest } from './stored/sessionRules';
import { createWorkout, getHeldWorkout, holdWorkout, type Workout } from './workouts';

const fail = (error: LiveWorkoutFailure['error']): LiveWorkoutFailure => ({
  type: 'Failure',
  error,
});

/** The held workout, or the reason why the request isn't for it. */
function findWorkout(sessionID?: string, sequenceNumber?: string): Workout | LiveWorkoutFailure {
  const workout = getHeldWorkout();
  const error = validateSessionEditRequest(workout?.session ?? null, sessionID, sequenceNumber);
  if (error) return fail(error);
  return workout ?? fail({ type: 'WorkoutNotExistsError' });
}

const describeEnd = ({ session, latestSummary }: Workout): LiveWorkoutOperationResult => ({
  type: 'Success',
  currentLiveWorkout: session,
  data: latestSummary ?? undefined,
});

export const singletonLiveWorkoutUpdater: LiveWorkoutUpdater = {
  get session() {
    return heldSession.getValue();
  },
  get latestSessionSummary() {
    return getHeldWorkout()?.latestSummary ?? null;
  },
  get didLastUpdateFail() {
    return getHeldWorkout()?.didLastUpdateFail ?? false;
  },

  setUpAndStartSession(newWorkout) {
    const error = validateSesssionCreationRequest(heldSession.getValue());
    if (error) return fail(error);

    const workout = createWorkout({ ...newWorkout, type: LiveWorkoutSessionType.LOCAL_SESSION });
    holdWorkout(workout);
    void advance(workout, 'started');
    return { type: 'Success', currentLiveWorkout: workout.session };
  },

  pauseSession(pauseStartTime, sessionID, sequenceNumber) {
    const found = findWorkout(sessionID, sequenceNumber);
    if ('error' in found) return found;
    void advance(found, 'paused', (session) => pauseAt(session, pauseStartTime));
    return undefined;
  },

  async resumeSession(pauseEndTime, sessionID, sequenceNumber) {
    const found = findWorkout(sessionID, sequenceNumber);
    if ('error' in found) return found;
    await advance(found, 'resumed', (session) => resumeAt(session, pauseEndTime));
    return undefined;
  },

  async stopSession(endTime, sessionID, sequenceNumber, finalSummaryCallback) {
    const found = findWorkout(sessionID, sequenceNumber);
    if ('error' in found) return found;
    await advance(found, 'stopped', (session) => stopAt(session, endTime));
    if (!finalSummaryCallback) return describeEnd(found);

    void found.end.then(() => finalSummaryCallback(describeEnd(found)));
    return { type: 'Pending', currentLiveWorkout: found.session };
  },

  addListener,
  rebase,
};
