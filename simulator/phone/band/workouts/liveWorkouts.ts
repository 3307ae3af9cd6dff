import type { BivoContract } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../../bridge/simulateModule';
import { ALL_BANDS } from '../models';
import { askBand } from '../reachBand';
import { dispatch } from '../runBands';
import { describeWorkout } from './describeWorkout';
import {
  createRequestId,
  deliveredRequests,
  deliverRequests,
  noteAnswer,
  repeatRequest,
  sendRequest,
  waitingRequests,
  workoutAnswers,
  type WorkoutRequest,
} from './requests';

const queryError = simulatedState<string | null>('phone.workouts.queryError', () => null);

const codeOf = (error: unknown) =>
  error instanceof Error && 'code' in error ? String(error.code) : 'UNKNOWN_ERROR';

simulateModule<BivoContract>(
  'BivoModule',
  {
    deliverKeptRequests: deliverRequests,

    onStartLiveWorkout(bridgeRequestID, workout, errorName) {
      noteAnswer({ bridgeRequestID, eventType: 'START', workout, errorName });
      const accepted =
        errorName === null && workout.sessionID !== undefined
          ? { id: workout.sessionID, sequence: Number(workout.versionSequenceNumber ?? 0) }
          : null;
      for (const identity of ALL_BANDS) {
        dispatch(identity, { type: 'workoutAnswered', requestId: bridgeRequestID, accepted });
      }
    },

    onStopLiveWorkout(bridgeRequestID, workout, summary, hasSummary, errorName) {
      const summaryId = hasSummary ? summary.sessionID : undefined;
      noteAnswer({ bridgeRequestID, eventType: 'STOP', workout, errorName, summaryId });
    },

    async getAccessoryFitnessSessionState(accessory) {
      try {
        const fitnessSession = await askBand(accessory, ({ workout }) => describeWorkout(workout));
        const errorCode = queryError.get();
        return errorCode === null ? { fitnessSession } : { errorCode, fitnessSession: null };
      } catch (error) {
        return { errorCode: codeOf(error), fitnessSession: null };
      }
    },
  },
  { extras: ['deliverKeptRequests', 'getAccessoryFitnessSessionState'] },
);

type Request<Type> = Extract<WorkoutRequest, { eventType: Type }>;

/** Workouts that others begin and end: the phone's side. A band's own are among its controls. */
export const liveWorkouts = {
  /**
   * Starts a workout, by a video player unless `fields` says otherwise. Answers the request's id.
   */
  start(fields: Partial<Request<'START'>> = {}): string {
    const bridgeRequestID = createRequestId();
    sendRequest({
      eventType: 'START',
      bridgeRequestID,
      activityType: 'Yoga',
      activitySessionOrigin: 'Playback',
      contentID: 'morning-yoga',
      ...fields,
    });
    return fields.bridgeRequestID ?? bridgeRequestID;
  },

  /** Stops a workout. Without a session id, it's the one that is running. */
  stop(fields: Partial<Request<'STOP'>> = {}): string {
    const bridgeRequestID = createRequestId();
    sendRequest({ eventType: 'STOP', bridgeRequestID, waitForFinalSummary: false, ...fields });
    return fields.bridgeRequestID ?? bridgeRequestID;
  },

  /** Sends the same request again, with the same id. */
  repeat: repeatRequest,

  /**
   * Messages that nobody has listened for yet, the oldest first, here and in the next two lists.
   */
  waitingRequests,
  deliveredRequests,
  answers: workoutAnswers,

  /** Makes bands answer this error when they are asked for their workout. Null ends that. */
  failQueries: (errorCode: string | null) => queryError.set(errorCode),
  queryError: () => queryError.get(),
};
