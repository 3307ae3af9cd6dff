import * as v from 'valibot';

import { dispatch, getActionCreators, getState } from '#core/store';
import { braskMetrics, type ExerciseGroup } from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import { describeError, ONE_SECOND_MS, range, retry } from '#platform/utilities';

import type { SessionType } from '../../base/enums';
import { BraskStateEntryNotFound, SessionManagerException } from '../../base/errors';
import { log } from '../../base/log';
import type { ExerciseToDo, MovementSessionData } from '../../base/records';
import { showErrorToast } from '../../base/toasts';
import { braskAnalyticsEventLogger } from '../analytics';
import { braskVideoManager, getUserCohortixs } from '../catalog';
import type { Storage } from '../cloud-storage';
import { untilOnline } from '../untilOnline';
import {
  cancelOrchestrationSession,
  failOrchestrationSession,
  getSessionStatus,
  identifyRequest,
  isRefusal,
  isTerminalStateConflict,
  reportEndSession,
  reportExerciseEnded,
  reportExerciseStarted,
  startOrchestrationSession,
  type OrchestratedSession,
  type RequestIdentity,
  type SessionState,
  type StartedExercise,
} from './orchestrator';
import { uploadMetadata } from './uploadMetadata';

/** Everything that is needed to end a session, even in the next run. */
export const RunningSession = v.object({
  sessionId: v.string(),
  type: v.picklist(['EVALUATION', 'CORRECTIVE']),
  personId: v.optional(v.string()),
  traceId: v.optional(v.string()),
  /**
   * Requests that were sent to end something. If a caller repeats one, it's still the same request.
   */
  ends: v.record(v.string(), v.object({ request_id: v.string(), request_version: v.number() })),
});
export type RunningSession = v.InferOutput<typeof RunningSession>;

/** Sessions that haven't been ended yet. */
const running = new Map<string, RunningSession>();
/** Signals by session. Once it's closed, nothing more is written for it. */
const closings = new Map<string, AbortController>();
/** The latest start, as the store holds only the session that was started last. */
let latestStart: object | undefined;

function getClosing(sessionId: string): AbortController {
  const closing = closings.get(sessionId) ?? new AbortController();
  closings.set(sessionId, closing);
  return closing;
}

function requireSession(sessionId: string): RunningSession {
  const session = running.get(sessionId);
  if (!session) throw new BraskStateEntryNotFound(`The session ${sessionId} is over`);
  return session;
}

const identifyEnd = ({ ends }: RunningSession, subject: string): RequestIdentity =>
  (ends[subject] ??= identifyRequest());

const nameExercise = (index: number) => `exercise ${index}`;

const isStored = (sessionId: string) =>
  getState().braskDomain?.movementSessionData?.sessionId === sessionId;

function tellOfConflict(operation: string) {
  log.warn(`The session was in a terminal state already at ${operation}`);
  showErrorToast('failed_updating_with_session_data');
}

type Close = (session: OrchestratedSession) => Promise<void>;

/**
 * Tells the service that a session is closed. This goes on in the background, as the person has
 * left and nobody else would try again.
 */
async function tellOfClose(
  session: OrchestratedSession,
  operation: string,
  close: Close,
  uploadsStopped: Promise<void>,
) {
  async function attempt(number: number) {
    await untilOnline();
    // After a sign-out, the phone has no right to end the session any more.
    if (!(await Authentication.isLoggedIn())) return;
    await close(session).catch((error: unknown) => {
      // An earlier attempt has succeeded, and its answer was lost.
      if (number === 1 || !isTerminalStateConflict(error)) throw error;
    });
  }
  try {
    // The session is closed after this, as files that arrive later would stay in the cloud.
    await uploadsStopped;
    await retry((_bail, number) => attempt(number), {
      retries: 10,
      factor: 1,
      minTimeout: 5 * ONE_SECOND_MS,
      shouldRetry: (error) => !isRefusal(error),
    });
  } catch (error) {
    if (isTerminalStateConflict(error)) tellOfConflict(operation);
    else log.error(`${operation} stays untold: ${describeError(error)}`);
  }
}

function closeSession(
  sessionId: string,
  operation: string,
  close: Close,
  uploadsStopped = Promise.resolve(),
): void {
  const session = running.get(sessionId);
  running.delete(sessionId);
  if (isStored(sessionId)) {
    dispatch(getActionCreators().setMovementSessionData(null));
    dispatch(getActionCreators().setExercisesToDo([]));
  }
  if (!session) {
    log.warn(`${operation} was called with no running session`);
    return;
  }
  getClosing(sessionId).abort();
  void tellOfClose(session, operation, close, uploadsStopped);
}

async function cancelSession(sessionId: string, uploadsStopped?: Promise<void>): Promise<void> {
  closeSession(sessionId, 'cancelSession', cancelOrchestrationSession, uploadsStopped);
}

async function startSession(
  type: SessionType,
  group: ExerciseGroup,
  cseCmkId = '',
): Promise<MovementSessionData> {
  const own = {};
  latestStart = own;
  const personId = await Authentication.getCurrentPersonId();
  const session = await startOrchestrationSession({
    type,
    group,
    cseCmkId,
    cohortixs: await getUserCohortixs(),
    networkType: braskAnalyticsEventLogger.getNetworkType(),
    personId: personId ?? undefined,
  });
  const { sessionId } = session;
  running.set(sessionId, { ...session, ends: {} });

  const isSamePerson = await Authentication.getCurrentPersonId().then(
    (current) => current === personId,
    () => false,
  );
  if (!isSamePerson || latestStart !== own) {
    void cancelSession(sessionId);
    throw new SessionManagerException(`The session ${sessionId} has started too late`);
  }
  dispatch(getActionCreators().setMovementSessionData({ sessionId }));
  return { sessionId };
}

async function endSession(sessionId: string): Promise<void> {
  const session = running.get(sessionId);
  if (!session) {
    log.warn(`endSession was called for ${sessionId}, which is over`);
    return;
  }
  try {
    await reportEndSession(session, identifyEnd(session, 'session'));
  } catch (error) {
    if (!isTerminalStateConflict(error)) throw error;
    // There is nothing left to end. The result will tell how it went.
    log.warn(`The service had ended the session ${sessionId} already`);
  }
  running.delete(sessionId);
  if (isStored(sessionId)) dispatch(getActionCreators().setMovementSessionData(null));
}

/** Marks an exercise as done in the store's list. */
function commitExercise(
  index: number,
  captured: Pick<ExerciseToDo, 'capturedData' | 'capturedMetadata'>,
): void {
  const exercises = getState().braskDomain?.exercisesToDo ?? [];
  dispatch(
    getActionCreators().setExercisesToDo(
      exercises.map((exercise, at) => (at === index ? { ...exercise, ...captured } : exercise)),
    ),
  );
}

async function endExercise(sessionId: string, index: number): Promise<void> {
  log.info(`endExercise called for exerciseId:${index}`);
  const session = running.get(sessionId);
  if (!session) return;
  try {
    await reportExerciseEnded(session, index, identifyEnd(session, nameExercise(index)));
  } catch (error) {
    if (!isTerminalStateConflict(error)) throw error;
    // If the session was closed here meanwhile, the person knows about it.
    if (running.has(sessionId)) tellOfConflict('endExercise');
  }
}

const { decorateAsync } = braskMetrics;

/**
 * Manages sessions at the orchestrator. Each call names its session, as uploads of the last
 * assessment may go on while the next one begins. Exercises are named by their index in the group.
 */
export const braskSessionManager = {
  /**
   * Starts a session, and puts it into the store with its exercises. If another session was started
   * meanwhile, or the person has changed, this one is canceled and it rejects.
   */
  startEvaluationSession: decorateAsync('startEvaluationSession')(
    async (
      group: ExerciseGroup,
      { skipsInstructions, cseCmkId }: { skipsInstructions: boolean; cseCmkId: string },
    ): Promise<MovementSessionData> => {
      // The first film plays as soon as there is a session.
      void braskVideoManager.loadExercises(group.exercises, skipsInstructions);
      const session = await startSession('EVALUATION', group, cseCmkId);
      const exercisesToDo = group.exercises.map((exerciseData) => ({ exerciseData }));
      dispatch(getActionCreators().setExercisesToDo(exercisesToDo));
      braskAnalyticsEventLogger.setAssessmentId(session.sessionId);
      return session;
    },
  ),

  startEvaluationExercise: decorateAsync('startEvaluationExercise')(
    async (sessionId: string, index: number, uploadProtocol?: string): Promise<StartedExercise> => {
      log.info(`startExercise called for exerciseId:${index}`);
      return reportExerciseStarted(requireSession(sessionId), index, uploadProtocol);
    },
  ),

  commitExercise,
  /** Marks an exercise as done without a film. */
  skipExercise: (index: number): void =>
    commitExercise(index, {
      capturedData: { path: '', durationSeconds: 0, orientation: 'portrait' },
    }),

  /**
   * Ends an exercise whose files are all uploaded. If it's called again, the service still ends the
   * exercise only once.
   */
  endEvaluationExercise: decorateAsync('endEvaluationExercise')(endExercise),

  endEvaluationSession: decorateAsync('endEvaluationSession')(
    async (sessionId: string): Promise<void> => {
      log.info('endEvaluationSession called');
      if (isStored(sessionId)) braskAnalyticsEventLogger.unsetAssessmentId();
      await endSession(sessionId);
    },
  ),

  /**
   * The next two never reject, and don't wait for the service, which is told when the uploads have
   * stopped. The store forgets the session at once.
   */
  cancelEvaluationSession: decorateAsync('cancelEvaluationSession')(cancelSession),
  evaluationSessionFail: decorateAsync('evaluationSessionFail')(
    async (sessionId: string, reason: string, uploadsStopped?: Promise<void>): Promise<void> => {
      const fail: Close = (session) => failOrchestrationSession(session, reason);
      closeSession(sessionId, 'failSession', fail, uploadsStopped);
    },
  ),

  /** Describes the session and its exercises for the run that may have to end it. */
  describeSession(sessionId: string, exercises: number): RunningSession {
    const session = requireSession(sessionId);
    for (const index of range(0, exercises)) identifyEnd(session, nameExercise(index));
    identifyEnd(session, 'session');
    return session;
  },
  /** Takes over a session from an earlier run. The store isn't changed. */
  takeUpSession: (session: RunningSession): void => void running.set(session.sessionId, session),
  /** Leaves the session for a later run. */
  leaveSession(sessionId: string): void {
    running.delete(sessionId);
    getClosing(sessionId).abort();
  },

  getSessionStatus: async (sessionId: string): Promise<SessionState> =>
    getSessionStatus(requireSession(sessionId)),

  /** Starts a corrective session. It has no exercises to film. */
  startCorrectiveSession: decorateAsync('startCorrectiveSession')(
    async (group: ExerciseGroup): Promise<MovementSessionData> => {
      const session = await startSession('CORRECTIVE', group);
      braskAnalyticsEventLogger.setCorrectiveId(session.sessionId);
      return session;
    },
  ),
  /** Ends a corrective exercise, like one that was filmed. */
  endCorrectiveExercise: decorateAsync('endCorrectiveExercise')(endExercise),
  endCorrectiveSession: decorateAsync('endCorrectiveSession')(endSession),
  /** Cancels the corrective session in the store, but never an assessment. */
  cancelCorrectiveSession: decorateAsync('cancelCorrectiveSession')(
    async (sessionId: string): Promise<void> => {
      if (running.get(sessionId)?.type === 'CORRECTIVE') await cancelSession(sessionId);
    },
  ),

  /**
   * Uploads what was seen during the pose check. It waits for the network, while the assessment
   * goes on. It never rejects, and ends when the session is canceled.
   */
  uploadPoseData: decorateAsync('uploadPoseData')(
    async (
      sessionId: string,
      keypoints: readonly unknown[],
      metadata: object,
      storage: Storage,
    ): Promise<void> => {
      const { signal } = getClosing(sessionId);
      const upload = (value: object, name: string) => {
        const key = `${storage.prefix}positioning/${name}.json`;
        return uploadMetadata(storage, value, { key }, signal);
      };
      await Promise.all([
        upload({ results: keypoints }, 'keypoints'),
        upload(metadata, 'positioning'),
      ]);
    },
  ),
};
