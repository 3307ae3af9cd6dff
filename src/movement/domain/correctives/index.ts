export { combineAdherenceDates } from './combineAdherenceDates';
export { correctiveSessionActions } from './correctiveSessionActions';
export { recommendationActions } from './recommendationActions';
export {
  checkSkipCorrectivesForSession,
  storeRecommendedSetSkipInstructionsState,
} from './skippedInstructions';
export { syncDevice } from './syncDevice';
