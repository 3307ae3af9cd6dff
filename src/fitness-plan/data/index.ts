export { getKnownAssessments, getLatestAssessmentDate } from './assessments';
export {
  dismissBodyScanReminderForTwoWeeks,
  getLatestBodyScanDate,
  isBodyScanReminderDismissed,
  isFirstVBCInPFP,
  unsetBodyScanDismiss,
} from './bodyScans';
export { getCapitalizedGoal, getDescriptiveVerbGoal, getShortVerbGoal } from './goalTexts';
export {
  debugLogStatumDataSummary,
  fetchAllPfpData,
  fetchPFPDataIfOutdated,
  fetchPlanOfAnotherPhone,
} from './loading/fetchAllPfpData';
export {
  fetchAndStoreBenchmarksRecommendations,
  fetchAndStoreGoalsAndPreferences,
  fetchBenchmarkRecommendationsByGoal,
  type BenchmarkDates,
} from './loading/goals';
export {
  fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreWeeklyPlan,
  fetchNextWeekIfGoalIsMet,
} from './loading/workouts';
export { PlanOfPage, usePlanAnswer, type PlanAnswer } from './planAnswer';
export * from './planUtils';
export {
  getCardsDataFromLabs,
  getIconForWorkoutInWeeklyPreview,
  getMostDescriptiveSubtitle,
  type WorkoutCardData,
} from './workoutCards';
