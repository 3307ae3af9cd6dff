export { RemoteConfiguration } from './RemoteConfiguration';

// Checks of the features that domains declare:
export { isFeatureUnlocked, useFeatureUnlocked } from './featureDefinitions';

// Feature gates and test programs:
export { accessChanges } from './gates/accessChanges';
export { conditionalDispatch, FeatureStage } from './gates/featureStage';
export { isDigitalOnlyExperienceAvailable } from './gates/digitalOnly';
export { FeatureGateContext, FeatureGateContextProvider } from './gates/FeatureGateContext';
export {
  addFeatureNotificationHandler,
  BetaFeatureGatingClient,
  FeatureGating,
  FgsFeatureAccessCheck,
  getFeatureTreatments,
  initFeatureUpdated,
  isServiceAnswering,
  refreshFeatureTreatments,
  removeFeatureNotificationHandler,
} from './gates/FeatureGating';
export {
  getFgsMigrationCohortixName,
  isForAlphaUsers,
  isForInternalBetaUsers,
  isForQAProgram,
  useForAlphaUsers,
} from './gates/programAccess';
export { useTreatment } from './gates/useTreatment';
export {
  ALL_FEATURES,
  RivuzeStoreReviewCohortixGroup,
  type FeatureDefinition,
  type FeatureNotification,
  type FeatureNotificationHandler,
  type TreatmentData,
} from './treatments';

// Experiments:
export { createCohortixHook } from './experiments/createCohortixHook';
export {
  isFeatureEnabledForCustomer,
  type ExperimentGate,
  type FeatureReadiness,
} from './experiments/isFeatureEnabledForCustomer';
export { RivuzeCohortix, STORE_REVIEW_COHORTIX_ID } from './experiments/RivuzeCohortix';

// Functions for start-up, and for the handler that it installs:
export {
  AccessType,
  type BetaAccessChecker,
  type FailType,
  type FeatureAccessChecker,
  type FeatureGateHandler,
  type FeatureGateManager,
  type ProgramAccessChecker,
} from './gates/FeatureGateHandler';
export { initializeFeatureGateHandler } from './gates/installedHandler';
