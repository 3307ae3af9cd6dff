import { FeatureGateContext, FeatureGateContextProvider } from './FeatureGateContext';
import type {
  BetaAccessChecker,
  FeatureAccessChecker,
  FeatureGateManager as Manager,
} from './FeatureGateHandler';
import { getHandler } from './installedHandler';

export const getFeatureTreatments: Manager['getFeatureTreatments'] = async (request) =>
  getHandler().getFeatureTreatments(request);

export const isServiceAnswering: Manager['isServiceAnswering'] = async () =>
  getHandler().isServiceAnswering();

export const refreshFeatureTreatments: Manager['refreshFeatureTreatments'] = async (features) =>
  getHandler().refreshFeatureTreatments(features);

export const addFeatureNotificationHandler: Manager['addFeatureNotificationHandler'] = (
  featureName,
  handler,
) => getHandler().addFeatureNotificationHandler(featureName, handler);

export const removeFeatureNotificationHandler: Manager['removeFeatureNotificationHandler'] = (
  featureName,
  handler,
) => getHandler().removeFeatureNotificationHandler(featureName, handler);

export const initFeatureUpdated = (): void => getHandler().initFeatureUpdated();

export const BetaFeatureGatingClient: Pick<BetaAccessChecker, 'hasAccessToFeature'> = {
  hasAccessToFeature: async (poolName, failType) =>
    getHandler().hasAccessToFeature(poolName, failType),
};

export const FgsFeatureAccessCheck: Pick<FeatureAccessChecker, 'hasAccessWithAccessType'> = {
  hasAccessWithAccessType: async (accessType) => getHandler().hasAccessWithAccessType(accessType),
};

export const FeatureGating = {
  getFeatureTreatments,
  refreshFeatureTreatments,
  addFeatureNotificationHandler,
  removeFeatureNotificationHandler,
  initFeatureUpdated,
  FeatureGateContext,
  FeatureGateContextProvider,
  BetaFeatureGatingClient,
  FgsFeatureAccessCheck,
};
