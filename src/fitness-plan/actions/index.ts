export { getUserCohortixs, isUserInCohortix } from './cohortixs';
export {
  followMeasurements,
  loadNextDate,
  navigateToBodyScanAndThenBackToFitnessHubPage,
  navigateToMovementAssessment,
  navigateToMovementAssessmentAndThenBackToFitnessHubPage,
} from './assessments';
export { commonActions } from './commonActions';
export { clearAnswersFromPfpQuestionnaire, getUserGoalFromPfpQuestionnaireState } from './goal';
export {
  initializeIsIntakeInProgress,
  readLatestIntakeStep,
  updateIsIntakeInProgress,
  updateLatestIntakeStep,
} from './intake';
export {
  deleteWaitingPlanWorkouts,
  keepPlanWorkout,
  sendWaitingPlanWorkouts,
  strikeOffPlanWorkout,
} from './waitingWorkouts';
