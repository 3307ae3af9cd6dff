/*
 * Turns the course of an assessment into counters and latencies. A capture reports its status
 * changes to stateTransitionMetrics, which starts a named timer at one status and stops it at
 * another. The timers live in braskMetrics, so a different method, or another page, can stop them
 * by name. Views go through the event logger, which counts them as well as logging them.
 */
import { braskMetrics } from '#movement/for-workouts';

import { ExerciseStatus } from '../../base/enums';
import { braskAnalyticsEventLogger } from './braskAnalyticsEventLogger';
import { recordCounterEngagementEvents } from './funnelCounters';
import { VIEW_NAMES, type AssessmentViewName } from './names';

const ASSESSMENT_COMPLETION_METHOD = 'assessment.completion';
const ASSESSMENT_FATAL_ERROR_METHOD = 'assessment.fatalError';
const EXERCISES_SUCCESS = 'assessment.exercisesSuccess';

const ALIGNMENT = 'brask_phone_alignment';
/**
 * This timer and the exit timer start together, since nobody knows yet how the break will end.
 * Going back to the capture stops this one, and leaving stops the other.
 */
const AUTOPAUSE = 'brask_phone_alignment_autopause';
const AUTOPAUSE_EXIT = 'brask_phone_alignment_autopause_exit';

const count = (method: string) => braskMetrics.recordCounter(method, 'Count', 1);

/** Starts a timer again, as an earlier one may never have been stopped. */
function restartTimer(name: string): void {
  braskMetrics.clearLatencyStartEvent(name);
  braskMetrics.startLatencyTimer(name);
}

function recordAssessmentFunnelViewNavigation(name: AssessmentViewName): void {
  // This view means that the break is over and the capture goes on.
  if (name === 'BraskAutopausePositioningBackToCaptureViewName') {
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(AUTOPAUSE);
  }
  braskAnalyticsEventLogger.logViewNavigation(VIEW_NAMES[name]);
}

/** Measures how far people get in an assessment. None of it fails. */
export const assessmentFunnel = {
  enterCapturePageMetrics: (): void => count('assessment.enterCapturePage'),
  recordAssessmentFunnelViewNavigation,

  /** Counts when a capture first reaches a step, and each time that it levels the phone. */
  stateTransitionMetrics(from: ExerciseStatus | undefined, to: ExerciseStatus): void {
    // A repeated status must not pass: a second POSITIONING would restart the timer and make the
    // levelling look shorter than it was.
    if (from === to) return;
    switch (to) {
      case ExerciseStatus.POSITIONING:
        return restartTimer(ALIGNMENT);
      case ExerciseStatus.POSE_CHECK:
        braskMetrics.stopTimerAndRecordForegroundOnlyLatency(ALIGNMENT);
        return;
      case ExerciseStatus.AUTOPAUSE_POSITIONING:
        restartTimer(AUTOPAUSE);
        return restartTimer(AUTOPAUSE_EXIT);
      case ExerciseStatus.END:
        recordAssessmentFunnelViewNavigation('BraskAssessmentEndViewName');
        // The results page stops these timers.
        restartTimer('assessment_end_to_domain_page_latency');
        restartTimer('assessment_end_to_results_page_latency');
        count(EXERCISES_SUCCESS);
        // Shares its name with the 0 in recordFatalError, so the average is the share of
        // successes: three ends and one fatal error give 3 / 4 = 0.75.
        braskMetrics.recordCounter(ASSESSMENT_COMPLETION_METHOD, 'SuccessRate', 1);
        return;
      default:
    }
  },

  /** Counts when the person or the application leaves during a break. */
  recordExitFromAutopause(status: ExerciseStatus): void {
    // After a break that was resumed, the exit timer is still running. Without this check, leaving
    // later during the capture would record it as an exit from the break.
    if (status !== ExerciseStatus.AUTOPAUSE_POSITIONING) return;
    braskMetrics.stopTimerAndRecordLatency(AUTOPAUSE_EXIT);
  },
  recordAlignmentReentered: (): void => count('assessment.alignmentReentered'),
  recordAssessmentWithAlignmentReentrySuccess: (): void =>
    count('assessment.successWithAlignmentReentry'),
  recordUserIdle: (): void => count('assessment.userIdle'),
  recordHelpShown: (): void => count('assessment.helpShown'),
  recordAssessmentBack: (): void => recordCounterEngagementEvents('back', 'CancelAssessment'),
  recordAssessmentBackToSetup: (): void => count('assessment.backToSetup'),
  // The reason becomes part of a counter's name: "failed_start_exercise" counts
  // "assessment.failureAssessment.failed_start_exercise", and "assessment.fail" besides.
  recordInvoluntaryLeaveAssessment: (reason: string): void =>
    recordCounterEngagementEvents(reason, 'FailureAssessment'),

  /** Counts why an assessment was given up. */
  recordFatalError(reason: string): void {
    braskMetrics.recordCounter(ASSESSMENT_COMPLETION_METHOD, 'SuccessRate', 0);
    braskMetrics.recordCounter(ASSESSMENT_FATAL_ERROR_METHOD, 'FatalError', 1);
    // Each different reason makes a counter of its own, next to the common one above.
    count(`${ASSESSMENT_FATAL_ERROR_METHOD}.${reason}`);
  },
};
