import type { ExerciseStatus } from '../../common/enums';
import type { AssessmentViewName } from './names';

/** How far people get. None of it fails. */
export const assessmentFunnel = {
  enterCapturePageMetrics: (): void => {},
  recordAssessmentFunnelViewNavigation: (_name: AssessmentViewName): void => {},
  stateTransitionMetrics: (_from: ExerciseStatus | undefined, _to: ExerciseStatus): void => {},
  recordExitFromAutopause: (_status: ExerciseStatus): void => {},
  recordAlignmentReentered: (): void => {},
  recordAssessmentWithAlignmentReentrySuccess: (): void => {},
  recordUserIdle: (): void => {},
  recordHelpShown: (): void => {},
  recordAssessmentBack: (): void => {},
  recordAssessmentBackToSetup: (): void => {},
  recordInvoluntaryLeaveAssessment: (_reason: string): void => {},
  /** An assessment was given up for that reason. */
  recordFatalError: (_reason: string): void => {},
};
