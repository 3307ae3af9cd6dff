/** Names for `logViewNavigation`. The funnel counts most of them. */
export const VIEW_NAMES = {
  BraskLevelerViewName: 'brask_leveler',
  BraskLevelerFailedView: 'brask_leveler_failed',
  BraskLevelerTimeoutView: 'brask_leveler_timeout',
  BraskLevelerCanceledView: 'brask_leveler_canceled',
  BraskLevelerSkipped: 'brask_leveler_skipped',
  BraskPoseViewName: 'brask_pose',
  BraskPoseFailedView: 'brask_pose_failed',
  BraskPoseTimeoutView: 'brask_pose_timeout',
  BraskPoseCanceledView: 'brask_pose_canceled',
  BraskAssessmentBeginViewName: 'brask_assessment_begin',
  BraskAssessmentFastFailViewName: 'brask_assessment_fast_fail',
  BraskAssessmentEndViewName: 'brask_assessment_end',
  BraskAssessmentFailViewName: 'brask_assessment_fail',
  BraskAssessmentCancelViewName: 'brask_assessment_cancel',
  BraskAutopausePositioningViewName: 'brask_autopause_positioning',
  BraskAutopausePositioningTimeoutView: 'brask_autopause_positioning_timeout',
  BraskAutopausePositioningFailedViewName: 'brask_autopause_positioning_failed',
  BraskAutopausePositioningCanceledView: 'brask_autopause_positioning_canceled',
  BraskAutopausePositioningBackToCaptureViewName: 'brask_autopause_positioning_back_to_capture',
  BraskAssessmentBackground: 'brask_assessment_background',
  BraskAssessmentForeground: 'brask_assessment_foreground',
  BraskAssessmentCallAnswered: 'brask_assessment_call_answered',
  BraskAssessmentCallDisconnected: 'brask_assessment_call_disconnected',
  BraskAssessmentNotificationEnded: 'brask_assessment_notification_ended',
} as const;

/**
 * These are the keys, not the logged strings: "BraskPoseViewName" fits this type, "brask_pose"
 * doesn't. Code that holds such a key must look it up in `VIEW_NAMES` before it logs or counts.
 * `BraskAssessmentFailViewName` and `BraskAssessmentCancelViewName` have no entry in the funnel's
 * table, so their names count nothing unless a `kind` comes with them.
 */
export type AssessmentViewName = keyof typeof VIEW_NAMES;

/**
 * The funnel's table uses these constants as keys, so a changed value stays in step there, but not
 * where somebody wrote the string by hand. `BraskUploadEmptyObjectEvent` has no counter.
 */
export const EVENT_NAMES = {
  BraskUploadEmptyObjectEvent: 'brask_upload_empty_object',
  correctiveSessionStartEventName: 'brask_corrective_session_start',
  correctiveSessionEndEventName: 'brask_corrective_session_end',
  correctiveSessionCancelEventName: 'brask_corrective_session_cancel',
  recommendedWorkoutsEndEventName: 'brask_recommended_workouts_end',
} as const;
