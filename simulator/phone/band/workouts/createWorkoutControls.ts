import { isConnected } from '../BandState';
import type { BandIdentity } from '../models';
import { dispatch, readBand } from '../runBands';
import { describeWorkout, toSession } from './describeWorkout';
import { createRequestId, keepWorkout, sendRequest, withdrawRequest } from './requests';

/** What the wearer does on the band itself: the phone may be away, or the application killed. */
export function createWorkoutControls(identity: BandIdentity) {
  const workout = () => readBand(identity).workout;
  const isTraining = () => (workout()?.state ?? 'Idle') !== 'Idle';

  /** The phone's id of the workout, once it has one. */
  function answeredSessionId(): string | undefined {
    const { requestId, sessionId } = workout() ?? {};
    return sessionId === requestId ? undefined : sessionId;
  }

  return {
    /** The band's own view. Null if it never had one. */
    workout: () => describeWorkout(workout()),

    /** Answers the request's id. In the middle of a workout the band only asks for another. */
    startWorkout(activityType = 'Running'): string {
      const requestId = createRequestId();
      if (!isTraining()) dispatch(identity, { type: 'workoutStarted', requestId, activityType });
      sendRequest(
        {
          eventType: 'START',
          bridgeRequestID: requestId,
          activityType,
          activitySessionOrigin: 'DataSync',
        },
        identity,
      );
      return requestId;
    },

    // The phone isn't told of these two: it finds out when it asks.
    pauseWorkout: () => dispatch(identity, { type: 'workoutChanged', to: 'Paused' }),
    resumeWorkout: () => dispatch(identity, { type: 'workoutChanged', to: 'Active' }),

    /**
     * Answers the request's id, or null when there is nobody to tell: the phone has to ask then. One of
     * which it hasn't even heard is handed over whole.
     */
    stopWorkout({ waitForFinalSummary = false } = {}): string | null {
      if (!isTraining()) return null;

      dispatch(identity, { type: 'workoutChanged', to: 'Idle' });
      const ended = workout();
      if (ended && withdrawRequest(ended.requestId)) {
        keepWorkout(toSession(ended, identity), identity);
        return null;
      }
      if (!isConnected(readBand(identity))) return null;

      const bridgeRequestID = createRequestId();
      sendRequest(
        {
          eventType: 'STOP',
          bridgeRequestID,
          sessionID: answeredSessionId(),
          waitForFinalSummary,
          versionSequenceNumber: String(ended?.sequence),
        },
        identity,
      );
      return bridgeRequestID;
    },
  };
}
