export { combineAdherenceDates, TIMES_PER_WEEK } from './combineAdherenceDates';
export { correctiveSessionActions } from './correctiveSessionActions';
export { recommendationActions } from './recommendationActions';
export {
  isProgramSkipped,
  storeRecommendedSetSkipInstructionsState,
  toSkipKey,
} from './skippedInstructions';
export { syncDevice } from './syncDevice';
export { getRecommendedWorkoutsIds } from './workoutDays';
