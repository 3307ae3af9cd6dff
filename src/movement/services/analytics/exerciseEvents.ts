/*
 * Turns an exercise's title and an event's type into calls on the shared analytics logger.
 * Assessment events take a fixed name from a table and carry the title as an attribute, while
 * corrective events build their name from the step. A corrective event also logs a view
 * navigation, so one call there reports twice.
 */
import { braskAnalyticsEventLogger } from './braskAnalyticsEventLogger';

const ASSESSMENT_EVENTS = {
  ASSESSMENT_BEGIN: 'brask_assessment_exercise_begin',
  ASSESSMENT_END: 'brask_assessment_exercise_end',
} as const;
export type ExerciseEventType = keyof typeof ASSESSMENT_EVENTS;

const CORRECTIVE_EXERCISE_EVENT_TYPE = {
  CORRECTIVE_EXERCISE_BEGIN: 'begin',
  CORRECTIVE_EXERCISE_CANCEL: 'canceled',
  CORRECTIVE_EXERCISE_END: 'finished',
} as const;
export type CorrectiveExerciseEventType = keyof typeof CORRECTIVE_EXERCISE_EVENT_TYPE;

/**
 * Replaces spaces and leaves other characters as they are: "Forward bend" becomes "Forward_bend".
 */
const toAttribute = (title: string) => title.replaceAll(' ', '_');

/** Logs an event of an exercise in the running assessment. */
export const logExerciseEvent = (title: string, type: ExerciseEventType): void =>
  braskAnalyticsEventLogger.logAssessmentEnrichedAnalyticsEvent(ASSESSMENT_EVENTS[type], {
    exerciseTitle: toAttribute(title),
  });

/** Logs an event of an exercise in the running corrective session. */
export function logCorrectiveExerciseEvent(
  title: string,
  type: CorrectiveExerciseEventType,
  { videoIndex = -1, seconds }: { videoIndex?: number; seconds?: number } = {},
): void {
  const exerciseTitle = toAttribute(title);
  const step = CORRECTIVE_EXERCISE_EVENT_TYPE[type];
  const isOver = type === 'CORRECTIVE_EXERCISE_END';
  // Spreading `false` adds nothing, so `watchDuration` is sent just for an end. Both a missing
  // duration and 0 seconds give "NO_DURATION".
  braskAnalyticsEventLogger.logCorrectiveSessionEnrichedAnalyticsEvent(
    `brask_corrective_exercise_${step}`,
    {
      exerciseTitle,
      ...(isOver && { watchDuration: seconds ? String(seconds) : 'NO_DURATION' }),
      videoIndex: String(videoIndex),
    },
  );
  // Cancelling "Forward bend" logs the view `brask_Forward_bend_canceled`.
  braskAnalyticsEventLogger.logViewNavigation(`brask_${exerciseTitle}_${step}`);
}
