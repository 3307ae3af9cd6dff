import { braskMetrics } from '#movement/for-workouts';

import { ExerciseStatus } from '../../base/enums';
import { log } from '../../base/log';
import {
  assessmentFunnel,
  type AssessmentViewName,
  braskAnalyticsEventLogger,
  VIEW_NAMES,
} from '../../services/analytics';
import type { FatalReason, Milestone } from '../flow';

const {
  POSITIONING,
  POSE_CHECK,
  CAPTURE,
  END,
  AUTOPAUSE_POSITIONING,
  APP_INACTIVE,
  UNINITIALIZED,
} = ExerciseStatus;

type ViewOfStatus = Partial<Record<ExerciseStatus, AssessmentViewName>>;

const FIRST_SEEN: ViewOfStatus = {
  [POSE_CHECK]: 'BraskPoseViewName',
  [CAPTURE]: 'BraskAssessmentBeginViewName',
};
const CANCELED: ViewOfStatus = {
  [POSITIONING]: 'BraskLevelerCanceledView',
  [POSE_CHECK]: 'BraskPoseCanceledView',
  [AUTOPAUSE_POSITIONING]: 'BraskAutopausePositioningCanceledView',
};
const TIMED_OUT: ViewOfStatus = {
  [POSITIONING]: 'BraskLevelerTimeoutView',
  [POSE_CHECK]: 'BraskPoseTimeoutView',
  [AUTOPAUSE_POSITIONING]: 'BraskAutopausePositioningTimeoutView',
};
const FAILED: ViewOfStatus = {
  [POSITIONING]: 'BraskLevelerFailedView',
  [POSE_CHECK]: 'BraskPoseFailedView',
  [AUTOPAUSE_POSITIONING]: 'BraskAutopausePositioningFailedViewName',
};

const { recordAssessmentFunnelViewNavigation: reportView } = assessmentFunnel;
const logEvent = (name: string) => braskAnalyticsEventLogger.logAnalyticsEvent(name);
const logOfAssessment = (name: AssessmentViewName) =>
  braskAnalyticsEventLogger.logAssessmentEnrichedAnalyticsEvent(VIEW_NAMES[name]);

/** Measures one capture page. */
export function createReports() {
  /** Steps that were reported. Each counts once, until the person goes away. */
  const reported = new Set<ExerciseStatus>();
  let hasAligned = false;
  let hasRealigned = false;

  const milestones: Record<Milestone, (status: ExerciseStatus) => void> = {
    opened() {
      const network = braskAnalyticsEventLogger.getNetworkType();
      braskMetrics.recordCounter(`assessmentNetwork.${network}`, 'Count', 1);
      assessmentFunnel.enterCapturePageMetrics();
      reportView('BraskLevelerViewName');
    },
    callIncoming: () => logEvent('brask_assessment_received_call'),
    callConnected(status) {
      logEvent('brask_assessment_answered_call');
      reportView('BraskAssessmentCallAnswered');
      // In these two steps, the call doesn't cancel anything.
      if (status === APP_INACTIVE || status === END) return;
      logOfAssessment('BraskAssessmentCancelViewName');
    },
    callEnded: () => reportView('BraskAssessmentCallDisconnected'),
    notificationEnded: () => reportView('BraskAssessmentNotificationEnded'),
    left(status) {
      logEvent('brask_assessment_aborted_background');
      reportView('BraskAssessmentBackground');
      reported.clear();
      // A call has cancelled the assessment already.
      if (status !== APP_INACTIVE) logOfAssessment('BraskAssessmentCancelViewName');
    },
    returned() {
      hasAligned = false;
      reportView('BraskAssessmentForeground');
      logEvent('brask_assessment_restarted_foreground');
    },
    alignmentSkipped: () => reportView('BraskLevelerSkipped'),
    helped: assessmentFunnel.recordHelpShown,
    triedAgain: () => logEvent('brask_assessment_restart_exercise'),
    idled(status) {
      assessmentFunnel.recordUserIdle();
      const view = TIMED_OUT[status];
      if (view) reportView(view);
      logOfAssessment('BraskAssessmentCancelViewName');
    },
    canceled(status) {
      const view = CANCELED[status];
      if (view) reportView(view);
      else assessmentFunnel.recordAssessmentBack();
      logOfAssessment('BraskAssessmentCancelViewName');
    },
    backToSetup() {
      braskMetrics.recordCounter('userPressedBackToSetup', 'Count', 1);
      reportView('BraskPoseCanceledView');
      assessmentFunnel.recordAssessmentBackToSetup();
      logOfAssessment('BraskAssessmentCancelViewName');
    },
    rejected: () => reportView('BraskAssessmentFastFailViewName'),
  };

  /** Notes that the phone had to be levelled once more. */
  function noteAlignment(to: ExerciseStatus) {
    const isAligning = to === POSITIONING || to === AUTOPAUSE_POSITIONING;
    if (isAligning && hasAligned && !hasRealigned) {
      hasRealigned = true;
      assessmentFunnel.recordAlignmentReentered();
    }
    if (to === POSE_CHECK) hasAligned = true;
    if (to === END && hasRealigned) {
      hasRealigned = false;
      assessmentFunnel.recordAssessmentWithAlignmentReentrySuccess();
    }
  }

  return {
    reach: (milestone: Milestone, status: ExerciseStatus) => milestones[milestone](status),

    /** Call this when the phone is level, and the session hasn't started yet. */
    noteMissingSession: () => braskMetrics.recordCounter('BraskCapturePage', 'MissingSessionId', 1),

    /** Call this when a session closes without a result. It may have been in a break. */
    close: assessmentFunnel.recordExitFromAutopause,

    failed(reason: FatalReason, status: ExerciseStatus): void {
      const view = FAILED[status];
      if (view) reportView(view);
      else assessmentFunnel.recordInvoluntaryLeaveAssessment(reason);
      // A film that can't be read is no fault of the capture, and has counters of its own.
      if (reason !== 'error') assessmentFunnel.recordFatalError(reason);
      logOfAssessment('BraskAssessmentFailViewName');
    },

    changeStatus(from: ExerciseStatus, to: ExerciseStatus): void {
      log.info(`Exercise status changed from: ${ExerciseStatus[from]} > to: ${ExerciseStatus[to]}`);
      if (to === UNINITIALIZED) return;
      const isFirst = !reported.has(to);
      // A phone that has to be levelled again is timed again.
      if (isFirst || to === POSITIONING || to === POSE_CHECK) {
        assessmentFunnel.stateTransitionMetrics(from, to);
      }
      const view = FIRST_SEEN[to];
      if (isFirst && view) reportView(view);
      reported.add(to);
      noteAlignment(to);
      if (to === AUTOPAUSE_POSITIONING) reportView('BraskAutopausePositioningViewName');
      if (from === AUTOPAUSE_POSITIONING && to === CAPTURE) {
        reportView('BraskAutopausePositioningBackToCaptureViewName');
      }
    },
  };
}
