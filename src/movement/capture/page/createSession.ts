import { dispatch, getActionCreators } from '#core/store';

import { batteryMetricsRecorder } from '../../services/battery';
import {
  createUserPoseMetadataJson,
  DEFAULT_EXERCISE_GROUP,
  loadExerciseGroup,
  type PoseOutcome,
} from '../../services/catalog';
import { fetchCloudStorageCredentials, openStorage } from '../../services/cloud-storage';
import { braskSessionManager } from '../../services/sessions';
import { createAssessmentUploads } from '../../services/upload';
import type { FatalReason } from '../flow';
import { phoneWatch } from '../levelling';
import { createEnding } from './createEnding';
import { createTake, type OpenSession, type RunningTake, type TakeFlags } from './createTake';
import type { Filming } from './filming';
import { failAs, StepFailure } from './StepFailure';

const timeNow = () => new Date().toISOString();

export interface SessionListener {
  onExerciseUploaded: (index: number) => void;
  onProgress: () => void;
  onExerciseFailed: (index: number) => void;
  /** Called when the service couldn't read an exercise. */
  onRejected: () => void;
}

/** One try at the whole assessment: its session at the service, its takes and its uploads. */
export function createSession(
  showInstructions: boolean,
  filming: Filming,
  { onRejected, ...uploadListener }: SessionListener,
) {
  const startTime = timeNow();
  let poseStartTime = startTime;
  const ending = createEnding(onRejected);
  let open: OpenSession | undefined;
  let take: RunningTake | undefined;

  async function start(): Promise<OpenSession | undefined> {
    const [group, settings] = await Promise.all([
      loadExerciseGroup(DEFAULT_EXERCISE_GROUP, showInstructions).catch(
        failAs('failed_load_exercise_group'),
      ),
      fetchCloudStorageCredentials().catch(failAs('failed_start_session')),
    ]);
    const unseen = group.exercises.find(({ captureVideo }) => !captureVideo.videoUrl);
    // It's better to fail now than after the person has done the exercises before it.
    if (unseen) {
      throw new StepFailure('failed_load_exercise_group', `${unseen.title} has no guide video`);
    }
    if (ending.isOver()) return undefined;

    dispatch(getActionCreators().setExerciseGroup(group));
    const { sessionId } = await braskSessionManager
      .startEvaluationSession(group, {
        skipsInstructions: !showInstructions,
        cseCmkId: settings.temporary.cseCmkId,
      })
      .catch(failAs('failed_start_session'));
    if (ending.isOver()) {
      void braskSessionManager.cancelEvaluationSession(sessionId);
      return undefined;
    }

    void batteryMetricsRecorder.updateBatteryPercentage('startEvaluationSession');
    const storage = openStorage(settings, sessionId);
    const uploads = createAssessmentUploads({ sessionId, storage, ...uploadListener });
    open = { sessionId, group, storage, uploads };
    ending.begin(open);
    return open;
  }
  const started = start();

  async function abandonTake(): Promise<void> {
    const abandoned = take;
    take = undefined;
    await abandoned?.abandon();
  }

  return {
    ...ending,

    /** Resolves with the session, or with undefined if it was over before it began. */
    started,

    notePoseStart(): void {
      poseStartTime = timeNow();
    },

    async uploadPose(outcome: PoseOutcome): Promise<void> {
      const keypoints = phoneWatch.getKeypointHistory();
      const times = { startTime: poseStartTime, endTime: timeNow() };
      // The session may still be starting.
      const session = await started;
      if (!session || ending.isOver()) return;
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

    /** Stops the take. Tells whether there is a film, and the service knows of it. */
    async stopTake(): Promise<boolean> {
      if (!take) return false;
      await take.stop().catch(failAs('failed_stop_recording'));
      // A failed start has been reported already.
      return take.ready.then(
        () => true,
        () => false,
      );
    },

    abandonTake,

    async commitTake(flags: TakeFlags): Promise<void> {
      const committed = take;
      take = undefined;
      await committed?.commit(flags);
    },

    /** Closes the session. Nothing more is filmed for it. */
    async close(failure?: FatalReason): Promise<void> {
      await Promise.all([ending.close(failure), abandonTake()]);
    },
  };
}

export type CaptureSession = ReturnType<typeof createSession>;
