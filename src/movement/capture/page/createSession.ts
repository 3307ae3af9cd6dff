import { dispatch, getActionCreators } from '#core/store';
import { braskMetrics } from '#movement/shared';
import {
  type Bail,
  describeError,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  retry,
} from '#platform/utilities';

import { ExerciseAlgoStatus } from '../../common/enums';
import { describeObject, log } from '../../common/log';
import { batteryMetricsRecorder } from '../../services/battery';
import {
  createUserPoseMetadataJson,
  DEFAULT_EXERCISE_GROUP,
  loadExerciseGroup,
  type PoseOutcome,
} from '../../services/catalog';
import { braskSessionManager } from '../../services/sessions';
import { fetchCloudStorageCredentials, openStorage } from '../../services/storage';
import { createAssessmentUploads } from '../../services/upload';
import type { FatalReason } from '../flow';
import { phoneWatch } from '../levelling';
import { createTake, type OpenSession, type RunningTake, type TakeFlags } from './createTake';
import type { Filming } from './filming';

const timeNow = () => new Date().toISOString();

const END_TRIES = { retries: 4, factor: 1, minTimeout: 5 * ONE_SECOND_MS };

/** A step has failed, for a reason that the service knows. */
export class StepFailure extends Error {
  readonly reason: FatalReason;

  constructor(reason: FatalReason, cause: unknown) {
    super(`${reason}: ${describeError(cause)}`, { cause });
    this.reason = reason;
  }
}

export const failAs = (reason: FatalReason) => (error: unknown) => {
  throw new StepFailure(reason, error);
};

async function tellOfEnd(sessionId: string, bail: Bail): Promise<void> {
  try {
    await braskSessionManager.endEvaluationSession(sessionId);
  } catch (error) {
    // Without a network no try is used up.
    if (await isKnownToBeOffline()) bail(error);
    throw error;
  }
}

interface SessionListener {
  onExerciseUploaded: (index: number) => void;
  onProgress: () => void;
  onExerciseFailed: (index: number) => void;
  /** The service couldn't read an exercise. */
  onRejected: () => void;
}

/** Those that only the service has to end. Their page may be gone before. */
const allFilmed = new Set<string>();
export const isAllFilmed = (sessionId: string): boolean => allFilmed.has(sessionId);

/** One try at the whole assessment: its session at the service, its takes and its uploads. */
export function createSession(
  showInstructions: boolean,
  filming: Filming,
  { onRejected, ...uploadListener }: SessionListener,
) {
  const startTime = timeNow();
  let poseStartTime = startTime;
  let isOver = false;
  let open: OpenSession | undefined;
  let take: RunningTake | undefined;
  let takesCommitted = 0;
  let checks: Promise<unknown> = Promise.resolve();

  async function start(): Promise<OpenSession | undefined> {
    const group = await loadExerciseGroup(DEFAULT_EXERCISE_GROUP, showInstructions).catch(
      failAs('failed_load_exercise_group'),
    );
    const unseen = group.exercises.find(({ captureVideo }) => !captureVideo.videoUrl);
    // Better now than after those before it are filmed.
    if (unseen) {
      throw new StepFailure('failed_load_exercise_group', `${unseen.title} has no guide video`);
    }
    const settings = await fetchCloudStorageCredentials().catch(failAs('failed_start_session'));
    if (isOver) return undefined;

    const storage = openStorage(settings);
    dispatch(getActionCreators().setExerciseGroup(group));
    const { sessionId } = await braskSessionManager
      .startEvaluationSession(group, {
        skipsInstructions: !showInstructions,
        cseCmkId: settings.temporary.cseCmkId,
      })
      .catch(failAs('failed_start_session'));
    if (isOver) {
      void braskSessionManager.cancelEvaluationSession(sessionId);
      return undefined;
    }

    void batteryMetricsRecorder.updateBatteryPercentage('startEvaluationSession');
    const uploads = createAssessmentUploads({ sessionId, storage, ...uploadListener });
    open = { sessionId, group, storage, uploads };
    return open;
  }
  const started = start();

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

  return {
    /** Nothing if the session was over before it began. */
    started,

    notePoseStart(): void {
      poseStartTime = timeNow();
    },

    async uploadPose(outcome: PoseOutcome): Promise<void> {
      const keypoints = phoneWatch.getKeypointHistory();
      const times = { startTime: poseStartTime, endTime: timeNow() };
      // It may still be on its way.
      const session = await started;
      if (!session || isOver) return;
      const { sessionId, storage } = session;
      const pose = { sessionId, sessionStartTime: startTime, ...times, outcome };
      const metadata = await createUserPoseMetadataJson(pose);
      await braskSessionManager.uploadPoseData(sessionId, keypoints, metadata, storage);
    },

    async startTake(index: number): Promise<void> {
      const exercise = open?.group.exercises[index];
      if (!open || !exercise) throw new Error(`There is no exercise ${index}`);
      take = createTake(open, exercise, index, filming);
      await take.ready;
    },

    /** Answers whether there is a film, and the service knows of it. */
    async stopTake(): Promise<boolean> {
      if (!take) return false;
      await take.stop().catch(failAs('failed_stop_recording'));
      // A failed start is told of already.
      return take.ready.then(
        () => true,
        () => false,
      );
    },

    async abandonTake(): Promise<void> {
      const abandoned = take;
      take = undefined;
      await abandoned?.abandon();
    },

    commitTake(flags: TakeFlags): void {
      take?.commit(flags);
      take = undefined;
      takesCommitted += 1;
      if (takesCommitted === open?.group.exercises.length) allFilmed.add(open.sessionId);
    },

    /** Of what is up until now. A service that doesn't answer has nothing against it. */
    check(): void {
      if (!open) return;
      const checked = check(open.sessionId).catch((error: unknown) =>
        log.warn(`Failed to get session status - ${describeError(error)}`),
      );
      checks = Promise.all([checks, checked]);
    },

    /** Answers whether the service knows: it may have refused the session meanwhile. */
    async end(): Promise<boolean> {
      if (!open) return false;
      const { sessionId } = open;
      try {
        await checks;
        if (isOver) return false;
        await retry((bail) => tellOfEnd(sessionId, bail), END_TRIES);
        allFilmed.delete(sessionId);
        return true;
      } catch (error) {
        throw new StepFailure('failed_end_session', error);
      }
    },

    /** It won't have a result. The service is told why, if it knows the session at all. */
    async close(failure?: FatalReason): Promise<void> {
      if (isOver) return;
      isOver = true;
      if (!open) return;
      const { sessionId, uploads } = open;
      allFilmed.delete(sessionId);
      const told = failure
        ? braskSessionManager.evaluationSessionFail(sessionId, failure)
        : braskSessionManager.cancelEvaluationSession(sessionId);
      await this.abandonTake();
      await uploads.stop();
      await told;
    },

    getSessionId: () => open?.sessionId,
  };
}

export type CaptureSession = ReturnType<typeof createSession>;
