import { CameraManager, isIOS } from '#native';
import { BuildInfo } from '#platform/utilities';

import {
  noteLateResult,
  pollForLatestAssessmentSession,
  syncDeviceAndRecordBattery,
  tellUnscored,
} from '../../assessments/completion';
import { ExerciseStatus } from '../../base/enums';
import { showErrorToast, showInfoToast, showNetworkErrorToast } from '../../base/toasts';
import { isMockCamera } from '../../services/catalog';
import type { FilmedAssessment } from '../../services/upload';
import type { AudioControl } from '../audio';
import type { CaptureEvent, CaptureState, Effect, Exit } from '../flow';
import { phoneWatch } from '../levelling';
import { askToLevel } from './askToLevel';
import type { Ending } from './createEnding';
import { type CaptureSession, createSession, type SessionListener } from './createSession';
import { createFilming } from './filming';
import { streamGuideVideo } from './guideVideo';
import { createReports } from './reports';
import { resumeSession } from './resumeSession';
import { failAs, StepFailure } from './StepFailure';

/** What a capture needs from its page. */
export interface CapturePage {
  showInstructions: boolean;
  leave: (exit: Exit, sessionId: string | undefined) => void;
}

/** Carries out the effects of a capture. */
export function createEffects(
  { showInstructions, leave }: CapturePage,
  audioControl: AudioControl,
  dispatch: (event: CaptureEvent) => void,
) {
  const filming = createFilming();
  const reports = createReports();
  let session: CaptureSession | undefined;
  /** How the session ends. It may be one of an earlier run. */
  let ending: Ending | undefined;
  /** Whether Android's camera is ready to record. That lasts until it's turned off. */
  let isCameraPrepared = false;

  const listenTo = (of: { session: number }): SessionListener => ({
    onExerciseUploaded: (index) => dispatch({ type: 'exerciseUploaded', ...of, index }),
    onProgress: () => dispatch({ type: 'uploadsMoved', ...of }),
    onExerciseFailed: (index) => dispatch({ type: 'exerciseLost', ...of, index }),
    onRejected: () => dispatch({ type: 'assessmentRejected', ...of }),
  });

  async function startSession(of: { session: number }) {
    session = createSession(showInstructions, filming, listenTo(of));
    ending = session;
    const open = await session.started;
    const exercisesTotal = open?.group.exercises.length;
    if (exercisesTotal !== undefined) dispatch({ type: 'sessionStarted', ...of, exercisesTotal });
  }

  async function resume(filmed: FilmedAssessment, of: { session: number }) {
    const resumed = resumeSession(filmed, listenTo(of));
    ending = resumed;
    const { exercises: exercisesTotal } = filmed;
    if (await resumed.started) dispatch({ type: 'sessionStarted', ...of, exercisesTotal });
  }

  async function prepareTake(index: number) {
    const exercise = (await session?.started)?.group.exercises[index];
    if (exercise && isMockCamera()) {
      await streamGuideVideo(exercise).catch(failAs('failed_streaming_simulation_frames'));
    }
    if (!isCameraPrepared && !isIOS()) {
      isCameraPrepared = true;
      await CameraManager.prepareForRecordVideo().catch(failAs('failed_prepare_for_recording'));
    }
  }

  /**
   * Performs an effect. `before` is the state before its event. The caller has to report a
   * `StepFailure`.
   */
  async function perform(effect: Effect, before: CaptureState): Promise<void> {
    switch (effect.type) {
      case 'startSession':
        return startSession({ session: effect.session });
      case 'keepSession':
        return ending?.keep(effect.exercises);
      case 'resumeSession':
        return resume(effect.filmed, { session: before.session });
      case 'suspendSession':
        return ending?.suspend();
      case 'checkSession':
        return ending?.check();
      case 'endSession':
        if (await ending?.end()) dispatch({ type: 'sessionEnded', session: effect.session });
        return;
      case 'cancelSession':
        reports.close(before.status);
        return ending?.close();
      case 'failSession':
        reports.close(before.status);
        reports.failed(effect.reason, before.status);
        return ending?.close(effect.reason);
      case 'uploadPose':
        return session?.uploadPose(effect.outcome);

      case 'prepareTake':
        return prepareTake(effect.index);
      case 'startTake':
        return session?.startTake(effect.index).catch(failAs('failed_start_exercise'));
      case 'stopTake':
        if (await session?.stopTake()) dispatch({ ...effect, type: 'recordingStopped' });
        return;
      case 'abandonTake':
        return session?.abandonTake();
      case 'commitTake':
        return session?.commitTake({
          hasLevelerAutopause: before.exercisesWithLevelerAutopause.includes(before.exercisesDone),
          isLevelerEnabled: !before.isLevelerSkipped,
        });

      case 'watchAngle':
        return phoneWatch.startLeveler();
      case 'skipLeveler':
        return phoneWatch.skipLeveler();
      case 'watchPerson':
        if (before.sessionPhase !== 'running') reports.noteMissingSession();
        session?.notePoseStart();
        phoneWatch.startPersonDetection();
        if (isMockCamera() || BuildInfo.isSimulator()) return;
        if (await CameraManager.isCameraInitialized()) return;
        throw new StepFailure('missing_camera', 'Camera is not initialized');
      case 'ignorePerson':
        return phoneWatch.stopPersonDetection();
      case 'stopWatching':
        return phoneWatch.stopAll();
      case 'releaseCamera':
        return filming.release();
      case 'askToLevel':
        return askToLevel(audioControl);
      case 'silence':
        return audioControl.stopAllPlayers();

      case 'awaitResult': {
        const sessionId = ending?.getSessionId();
        const isWatched = !before.isPageGone;
        if (sessionId) pollForLatestAssessmentSession(sessionId, { isWatched });
        return syncDeviceAndRecordBattery();
      }
      case 'tellLate':
        return noteLateResult();
      case 'tellNoResult':
        return tellUnscored();
      case 'showSendingToast':
        return showInfoToast('capture_sending_goes_on');
      case 'showNetworkToast':
        return showNetworkErrorToast();
      case 'showFullPhoneToast':
        return showErrorToast('capture_leave_full_phone');
      case 'report':
        return reports.reach(effect.milestone, before.status);
      case 'leave':
        return leave(effect.exit, ending?.getSessionId());
    }
  }

  return {
    perform,
    changeStatus(from: ExerciseStatus, to: ExerciseStatus): void {
      if (to === ExerciseStatus.APP_INACTIVE) isCameraPrepared = false;
      reports.changeStatus(from, to);
    },
  };
}
