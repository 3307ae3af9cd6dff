export { assessmentFunnel } from './assessmentFunnel';
export { braskAnalyticsEventLogger, noteNetworkChange } from './braskAnalyticsEventLogger';
export { logCorrectiveExerciseEvent, logExerciseEvent } from './exerciseEvents';
export { EVENT_NAMES, VIEW_NAMES, type AssessmentViewName } from './names';
