import { braskMetrics } from '#movement/for-workouts';
import { type Bail, describeError, ONE_MINUTE_MS, ONE_SECOND_MS, retry } from '#platform/utilities';

import { ExerciseAlgoStatus } from '../../base/enums';
import { BraskStateEntryNotFound } from '../../base/errors';
import { describeObject, log } from '../../base/log';
import { braskSessionManager, isRefusal } from '../../services/sessions';
import { untilOnline } from '../../services/untilOnline';
import {
  type AssessmentUploads,
  forgetFilmedAssessment,
  noteFilmedAssessment,
  noteRefusal,
} from '../../services/upload';
import type { FatalReason } from '../flow';
import { StepFailure } from './StepFailure';

/**
 * Retries for as long as the service is down: all is filmed, and only the service can refuse it.
 */
export const PATIENCE = {
  retries: Infinity,
  minTimeout: 5 * ONE_SECOND_MS,
  maxTimeout: 5 * ONE_MINUTE_MS,
};

interface OpenUploads {
  sessionId: string;
  uploads: AssessmentUploads;
}

/** Handles a session at the service, from its first upload on. An earlier run may have begun it. */
export function createEnding(onRejected: () => void) {
  let isOver = false;
  let open: OpenUploads | undefined;
  let checks: Promise<unknown> = Promise.resolve();

  async function check(sessionId: string) {
    const state = await braskSessionManager.getSessionStatus(sessionId);
    log.debug(`Handling session status response - ${describeObject(state)}`);
    const failure = state.algoExecutionStatus.find(
      ({ status }) => status === ExerciseAlgoStatus.FAILED,
    );
    if (!failure || isOver) return;
    log.error(`The service couldn't read an exercise: ${failure.error}`);
    braskMetrics.recordCounter('exerciseProcessingError', 'Count', 1);
    const errorType = failure.errorType ?? 'UnknownError';
    braskMetrics.recordCounter(`exerciseProcessingError.${errorType}`, 'Count', 1);
    onRejected();
  }

  async function tellOfEnd(sessionId: string, bail: Bail): Promise<void> {
    await untilOnline();
    if (isOver) return;
    try {
      await braskSessionManager.endEvaluationSession(sessionId);
    } catch (error) {
      if (!isRefusal(error)) throw error;
      if (await noteRefusal(sessionId)) bail(error);
      throw error;
    }
  }

  return {
    begin(uploads: OpenUploads): void {
      open = uploads;
    },
    isOver: () => isOver,
    getSessionId: () => open?.sessionId,

    /** Keeps a session whose exercises are all filmed, so that a kill loses none of them. */
    async keep(exercises: number): Promise<void> {
      if (!open) return;
      const { sessionId, uploads } = open;
      async function note() {
        const session = braskSessionManager.describeSession(sessionId, exercises);
        await noteFilmedAssessment({ session, exercises, films: await uploads.describe() });
      }
      // Retried, as each uploaded film makes room on a full phone.
      await retry(note, {
        ...PATIENCE,
        shouldRetry: (error) => !isOver && !(error instanceof BraskStateEntryNotFound),
      });
      if (isOver) await forgetFilmedAssessment(sessionId);
    },

    /**
     * Asks whether the uploaded films can be read. If the service doesn't answer, they count as
     * readable.
     */
    check(): void {
      if (!open) return;
      const checked = check(open.sessionId).catch((error: unknown) =>
        log.warn(`Failed to get session status - ${describeError(error)}`),
      );
      checks = Promise.all([checks, checked]);
    },

    /**
     * Ends the session. Tells whether the service knows of it, as it may have refused the session
     * meanwhile.
     */
    async end(): Promise<boolean> {
      if (!open) return false;
      const { sessionId } = open;
      try {
        await checks;
        await retry((bail) => tellOfEnd(sessionId, bail), PATIENCE);
        return !isOver;
      } catch (error) {
        throw new StepFailure('failed_end_session', error);
      }
    },

    /** Leaves the session until a later start, when its owner is back. */
    suspend(): void {
      isOver = true;
      if (!open) return;
      open.uploads.suspend();
      braskSessionManager.leaveSession(open.sessionId);
    },

    /**
     * Closes a session that won't have a result. The service is told why, if it knows the session.
     */
    async close(failure?: FatalReason): Promise<void> {
      if (isOver) return;
      isOver = true;
      if (!open) return;
      const { sessionId, uploads } = open;
      const stopped = uploads.stop();
      const told = failure
        ? braskSessionManager.evaluationSessionFail(sessionId, failure, stopped)
        : braskSessionManager.cancelEvaluationSession(sessionId, stopped);
      await Promise.all([told, stopped, forgetFilmedAssessment(sessionId)]);
    },
  };
}

export type Ending = ReturnType<typeof createEnding>;
