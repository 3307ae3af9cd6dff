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
    /** The band's own state of the workout. Null if it never had one. */
    workout: () => describeWorkout(workout()),

    /**
     * Starts a workout and answers the request's id. During a workout, the band only asks for
     * another.
     */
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

    // Pauses the workout. The phone isn't told of a pause or resume: it finds out when it asks.
    pauseWorkout: () => dispatch(identity, { type: 'workoutChanged', to: 'Paused' }),
    resumeWorkout: () => dispatch(identity, { type: 'workoutChanged', to: 'Active' }),

    /**
     * Stops the workout and answers the request's id. Null means that there was nobody to tell, so
     * the phone has to ask. If the phone hasn't heard of the workout, it gets all of it.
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
          sessionID: answeredSessionId()?.toUpperCase(),
          waitForFinalSummary,
          versionSequenceNumber: String(ended?.sequence),
        },
        identity,
      );
      return bridgeRequestID;
    },
  };
}
