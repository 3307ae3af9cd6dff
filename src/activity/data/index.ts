// Activity's figures without its screens: nothing here may load a component, a graph or a picture.

// Figures of days, weeks and months.
export { useActivitySummary } from './useActivitySummary';
export { activitySummaries, ActivitySummaryDataSilo } from './summary/activitySummaries';
export {
  ACTIVITY_INTENSITY_LEVELS,
  type ActivityBiometricName,
  type ActivitySummaryBiometric,
  type ActivitySummarySchema,
  type ActivitySummarySchemaDay,
  type ActivitySummarySchemaWeek,
  type Amount,
  type IntensityLevel,
  type QuantityFeature,
  type SummaryDataPoint,
} from './summary/ActivitySummarySchema';
export { ActivitySummarySchemaWeekBiometricActivityScore } from './summary/weeklyScore';

// Functions that read figures.
export { available, floorRoundedNegativeAndPostiveValues } from './features';
export {
  extractBiometricValue,
  extractQuantityValue,
  processValueForTimeWindow,
  shouldHideBiometric,
  shouldRefreshLandingPageData,
} from './support/readers';

// What people have with and without a band.
export {
  expectsBandBiometricsAsync,
  useExpectsBandBiometrics,
} from './support/expectsBandBiometrics';
export { resolveActivityWorkoutSessionSupportedCapabilities } from './support/resolveSupported';

// Data of workouts.
export {
  extractActivitySummaryWorkouts,
  type ActivitySummaryWorkout,
  type WorkoutEdge,
} from './sessions/ActivitySummaryWorkout';
export {
  ActivityWorkoutDataSilo,
  refreshWorkoutDataSilo,
} from './sessions/ActivityWorkoutDataSilo';
export type {
  ActivityWorkoutSchemaData,
  ActivityWorkoutSession,
} from './sessions/ActivityWorkoutSession';
export {
  createWorkoutTimeOfDayText,
  mapSessionSubtypeToActivityName,
  mapSessionSubtypeToCarouselActivityName,
} from './sessions/activityNames';
export {
  convertMeterSecondToMileHour,
  convertMetersToMiles,
  convertMillisecondToMinute,
  convertMinuteKilometerToMillisecondMile,
} from './sessions/conversions';
export { describeWaitingWorkout, listWorkouts } from './sessions/listWorkouts';
export {
  findWaitingWorkout,
  forgetLocalWorkouts,
  noteDeletedWorkout,
  noteStoredWorkout,
  onLocalWorkoutsChange,
  showWaitingWorkouts,
  useLocalWorkout,
  type LocalWorkout,
} from './sessions/localWorkouts';
export { ACTIVITY_SESSION_DETAILS_SUBTYPES } from './sessions/detailsSubtypes';
export { getActiveMilliseconds } from './sessions/getActiveMilliseconds';
export {
  getCurrentViewingActivityDetailsPages,
  resetCurrentViewingActivityDetailsPages,
  setCurrentViewingActivityDetailsPages,
} from './sessions/openSession';
export {
  extractActivityWorkoutSession,
  ON_FOOT,
  parseActivityWorkoutSessionVerbose,
} from './sessions/parseSession';
export { requestWorkoutSessionsByRelativePeriod } from './sessions/queries';
export { workoutStorage } from './sessions/workoutStorage';
export { createSessionPageParams } from './createSessionPageParams';

// Updates after a workout has changed.
export {
  activitySessionDomain,
  activitySessionMetrics,
  activitySessionModificationAdd,
  activitySessionModificationDelete,
  activitySessionModificationUpdate,
  recordActivityEditingByOrigin,
  updateDataSiloPostSessionMutation,
} from './sessions/afterChange';
export {
  invalidateActivityDataForNow,
  invalidateActivityDataForNow as invalidateActivitySummaryPresent,
  refreshActivitySummaryDataSilo,
} from './summary/activitySummaries';
export { updateActivityAfterSync } from './sync/updateActivityAfterSync';

// Data of the weekly goal.
export {
  MutationDeleteActivityScoreGoal,
  MutationPutActivityScoreGoal,
  QueryActivityScoreGoal,
} from './goals/documents';
export {
  getLocalizationDeviceType,
  isCustomActivityWeeklyScoreGoalsEnabled,
  useIsCustomActivityWeeklyScoreGoalsEnabled,
} from './goals/editableGoals';
export { useWeeklyGoals } from './goals/useWeeklyGoals';

// Data of the introduction for new people.
export { completeIntroduction } from './first-run/completeIntroduction';
export {
  forgetFtue,
  getFtueStorageValueOrNull,
  markFtueAsCompleted,
} from './first-run/ftueStorage';
export {
  FtueStorageListenerHandler,
  type FtueRecord,
} from './first-run/FtueStorageListenerHandler';

// Metrics for the screens that open the landing page.
export { activityLandingMetrics } from './activityLandingMetrics';

// Functions for the application's start.
export { forgetActivityFigures } from './forgetActivityFigures';

// Overrides for developers.
export {
  useDebugOverrideActivityBiometrics,
  useDebugOverrideWeeklyActivityScoreGoals,
  type WeeklyGoalOverride,
} from './overrides/controls';
export type { BiometricsOverride } from './support/capabilities';
