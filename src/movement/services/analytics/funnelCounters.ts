/*
 * Translates the names of logged views and events into funnel counters and raises each by one. A
 * fixed table covers the known names, and an early end that the table doesn't list gets counters
 * built from its reason and kind. Many entries pair a counter for one stage with a shared one such
 * as `assessment.fail`, so that a total over all stages builds up beside the details.
 */
import { braskMetrics } from '#movement/for-workouts';
import { createLogger } from '#platform/utilities';

import { EVENT_NAMES, VIEW_NAMES } from './names';

const log = createLogger('BraskFunnelMetrics');

/**
 * This string is both the name to pass in and the counter that it raises, as the table maps it to
 * itself.
 */
export const SCORE_SEEN = 'assessment.getScoreAfterAssessment';

/** The counters for logged views and events. Those that are missing count nothing. */
const COUNTERS: Readonly<Partial<Record<string, readonly string[]>>> = {
  [VIEW_NAMES.BraskLevelerViewName]: ['assessment.start', 'assessment.leveler.startDeviceLeveler'],
  [VIEW_NAMES.BraskLevelerFailedView]: [
    'assessment.leveler.failureDuringLeveler',
    'assessment.fail',
  ],
  [VIEW_NAMES.BraskLevelerTimeoutView]: ['assessment.leveler.levelerTimeout', 'assessment.timeout'],
  [VIEW_NAMES.BraskLevelerCanceledView]: [
    'assessment.leveler.levelerCanceled',
    'assessment.cancel',
  ],
  [VIEW_NAMES.BraskLevelerSkipped]: ['assessment.leveler.levelerSkipped'],
  [VIEW_NAMES.BraskPoseViewName]: ['assessment.pose.startPoseEstimation'],
  [VIEW_NAMES.BraskPoseFailedView]: ['assessment.pose.failureDuringPose', 'assessment.fail'],
  [VIEW_NAMES.BraskPoseTimeoutView]: ['assessment.pose.poseTimeout', 'assessment.timeout'],
  [VIEW_NAMES.BraskPoseCanceledView]: ['assessment.pose.poseCanceled', 'assessment.cancel'],
  [VIEW_NAMES.BraskAssessmentBeginViewName]: ['assessment.startAssessmentSession'],
  [VIEW_NAMES.BraskAssessmentFastFailViewName]: ['assessment.fastFail'],
  [SCORE_SEEN]: [SCORE_SEEN],
  [VIEW_NAMES.BraskAssessmentEndViewName]: ['assessment.endAssessmentSession'],
  [VIEW_NAMES.BraskAutopausePositioningViewName]: ['assessment.autopauseLeveler'],
  [VIEW_NAMES.BraskAutopausePositioningTimeoutView]: [
    'assessment.autopauseLevelerTimeout',
    'assessment.timeout',
  ],
  [VIEW_NAMES.BraskAutopausePositioningFailedViewName]: [
    'assessment.autopauseLevelerFailure',
    'assessment.fail',
  ],
  [VIEW_NAMES.BraskAutopausePositioningCanceledView]: [
    'assessment.autopauseLevelerCanceled',
    'assessment.cancel',
  ],
  [VIEW_NAMES.BraskAutopausePositioningBackToCaptureViewName]: [
    'assessment.autopauseLevelerBackToCapture',
  ],
  [VIEW_NAMES.BraskAssessmentBackground]: ['assessment.movedToBackground', 'assessment.cancel'],
  [VIEW_NAMES.BraskAssessmentForeground]: ['assessment.backToForeground'],
  [VIEW_NAMES.BraskAssessmentCallAnswered]: ['assessment.callAnswered'],
  [VIEW_NAMES.BraskAssessmentCallDisconnected]: ['assessment.callDisconnected'],
  [VIEW_NAMES.BraskAssessmentNotificationEnded]: ['assessment.notificationEnded'],
  [EVENT_NAMES.correctiveSessionStartEventName]: ['corrective.startCorrectiveSession'],
  [EVENT_NAMES.correctiveSessionEndEventName]: ['corrective.endCorrectiveSession'],
  [EVENT_NAMES.correctiveSessionCancelEventName]: ['corrective.cancelCorrectiveSession'],
  [EVENT_NAMES.recommendedWorkoutsEndEventName]: ['recommendation.endRecommendedWorkouts'],
};

/**
 * Selects both the prefix of the reason's counter and the shared total that goes with it.
 */
export type LeaveKind = 'FailureAssessment' | 'CancelAssessment';

/**
 * The reason goes into the counter's name unchanged: "noSpace" with "CancelAssessment" gives
 * `assessment.cancelAssessment.noSpace` and `assessment.cancel`.
 */
const countersOfLeave = (reason: string, kind: LeaveKind) =>
  kind === 'FailureAssessment'
    ? [`assessment.failureAssessment.${reason}`, 'assessment.fail']
    : [`assessment.cancelAssessment.${reason}`, 'assessment.cancel'];

/** Counts an event. With a `kind`, the name says why an assessment has ended early. */
export function recordCounterEngagementEvents(name: string, kind?: LeaveKind): void {
  // The table wins over `kind`. "brask_pose_failed" with "FailureAssessment" raises the two
  // counters of its entry, so `assessment.fail` goes up once, not twice. A name that isn't in the
  // table and comes without a `kind` gives an empty list, which neither logs nor counts.
  const counters = COUNTERS[name] ?? (kind ? countersOfLeave(name, kind) : []);
  if (counters.length > 0) log.verbose(`emitting funnel counter metrics: ${counters.join(', ')}`);
  for (const counter of counters) braskMetrics.recordCounter(counter, 'Count', 1);
}
