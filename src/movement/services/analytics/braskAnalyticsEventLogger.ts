import type { AnalyticsAttributes, AnalyticsMetrics } from '#platform/analytics';

type LogEvent = (
  name: string,
  attributes?: AnalyticsAttributes,
  metrics?: AnalyticsMetrics,
) => void;

const logNothing: LogEvent = () => {};

/** None of it fails, and nobody waits for it. */
export const braskAnalyticsEventLogger = {
  getLocalSessionId: (): string => '',
  getNetworkType: (): string => 'UNKNOWN',
  /** "true", "false", or a text that means neither. */
  getIsFirstTimeUser: (): string => 'UNKNOWN',

  /** A page or a step was reached. The funnel counts it too. */
  logViewNavigation: (_name: string): void => {},
  logAnalyticsEvent: logNothing,
  /** With the id of the running assessment. */
  logAssessmentEnrichedAnalyticsEvent: logNothing,
  /** With that of the corrective session. */
  logCorrectiveSessionEnrichedAnalyticsEvent: logNothing,
  /** Once for each result. The first argument is the assessment's id. */
  logNewAssessmentResultsAnalyticsEvent: logNothing,
  /** Counts without an event. */
  recordCounterEngagementEvents: (
    _name: string,
    _kind?: 'FailureAssessment' | 'CancelAssessment',
  ): void => {},

  setAssessmentId: (_id: string): void => {},
  unsetAssessmentId: (): void => {},
  setCorrectiveId: (_id: string): void => {},
  unsetCorrectiveId: (): void => {},
};

export type ExerciseEventType = 'ASSESSMENT_BEGIN' | 'ASSESSMENT_END';
export type CorrectiveExerciseEventType =
  | 'CORRECTIVE_EXERCISE_BEGIN'
  | 'CORRECTIVE_EXERCISE_CANCEL'
  | 'CORRECTIVE_EXERCISE_END';

export const logExerciseEvent = (_title: string, _type: ExerciseEventType): void => {};

export const logCorrectiveExerciseEvent = (
  _title: string,
  _type: CorrectiveExerciseEventType,
  _watched?: { videoIndex?: number; seconds?: number },
): void => {};
