// The invitation to review a device in the manufacturer's online store.
export { CorvaneReviewBottomSheet } from './device/CorvaneReviewBottomSheet';
export { CorvaneReviewSettingsIngress } from './device/CorvaneReviewSettingsIngress';
export {
  featureReleaseGating,
  shouldShowSettingsCorvaneReview,
} from './device/featureReleaseGating';
export { corvaneReviewFeatureEventLogger, corvaneReviewMetrics } from './telemetry';

// The request to rate the application.
export {
  openStore,
  registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker,
  storeRateThisAppActionsTracker,
} from './rating/rateThisApp';
