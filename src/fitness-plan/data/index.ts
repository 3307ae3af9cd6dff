export { getKnownAssessments, getLatestAssessmentDate } from './assessments';
export {
  dismissBodyScanReminderForTwoWeeks,
  getLatestBodyScanDate,
  isBodyScanReminderDismissed,
  isFirstVBCInPFP,
  unsetBodyScanDismiss,
} from './bodyScans';
export { getCapitalizedGoal, getDescriptiveVerbGoal, getShortVerbGoal } from './goalTexts';
export { dropLoadsUnderWay } from './loading/createLoader';
export {
  debugLogStatumDataSummary,
  fetchAllPfpData,
  fetchPFPDataIfOutdated,
} from './loading/fetchAllPfpData';
export {
  fetchAndStoreBenchmarksRecommendations,
  fetchAndStoreGoalsAndPreferences,
  fetchBenchmarkRecommendationsByGoal,
  type BenchmarkDates,
} from './loading/goals';
export { recallPlan } from './loading/lastPlan';
export {
  fetchAndStoreFitnessProgram,
  fetchAndStoreLatestPlan,
  fetchAndStorePlan,
  storeFitnessProgram,
  storeLatestPlan,
} from './loading/plans';
export {
  fetchAndStoreAdherence,
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreWeeklyPlan,
  fetchNextWeekIfGoalIsMet,
} from './loading/workouts';
export {
  askForPlan,
  PlanOfPage,
  safelyCheckUserHasActivePlan,
  usePlanAnswer,
  type PlanAnswer,
} from './planAnswer';
export * from './planUtils';
export {
  getCardsDataFromLabs,
  getIconForWorkoutInWeeklyPreview,
  getMostDescriptiveSubtitle,
  type WorkoutCardData,
} from './workoutCards';
