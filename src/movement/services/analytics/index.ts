export { assessmentFunnel } from './assessmentFunnel';
export { braskAnalyticsEventLogger } from './braskAnalyticsEventLogger';
export {
  logCorrectiveExerciseEvent,
  logExerciseEvent,
  type CorrectiveExerciseEventType,
  type ExerciseEventType,
} from './exerciseEvents';
export { EVENT_NAMES, VIEW_NAMES, type AssessmentViewName } from './names';
