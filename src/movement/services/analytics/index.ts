export {
  braskAnalyticsEventLogger,
  logCorrectiveExerciseEvent,
  logExerciseEvent,
  type CorrectiveExerciseEventType,
  type ExerciseEventType,
} from './braskAnalyticsEventLogger';
export { assessmentFunnel } from './assessmentFunnel';
export { EVENT_NAMES, VIEW_NAMES, type AssessmentViewName } from './names';
