import {
  createCohortixHook,
  isFeatureEnabledForCustomer,
  RivuzeCohortix,
} from '#platform/configuration';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { isDebugBuild, isPreReleaseBuild } from '#platform/utilities';

import { nutritionPreferencesClient } from './preferences/nutritionPreferencesClient';

export const NutritionCohortixs = {
  /** Whether nutrition shows on the hub. It does for "T1". */
  NutritionDomainCohortix: 'RIVUZE_QXNT_DOMAIN_376038',
  QSDebugMenu: 'RIVUZE_QXNT_QS_376077',
} as const;

const measured = createMetrics({
  serviceName: 'NutritionCohortixFeatureGating',
  metrics: { isFeatureEnabled: DECORATED_METRICS },
}).decorateAsync('isFeatureEnabled');

const launchedWith = (cohortixId: string) => ({ cohortixId, launchTreatment: 'T1' });

const FOODS_I_LIKE = {
  alphaCohortix: launchedWith('RIVUZE_QXNT_FOODS_I_LIKE_ALPHA_532840'),
  betaCohortix: launchedWith('RIVUZE_QXNT_FOODS_I_LIKE_BETA_532844'),
  storeCohortix: launchedWith('RIVUZE_QXNT_FOODS_I_LIKE_STORE_532847'),
};

const isInDebugMenuProgram = measured(async () => {
  const { QSDebugMenu } = NutritionCohortixs;
  return (await RivuzeCohortix.getTreatmentAndRecordTrigger(QSDebugMenu)) === 'T1';
});

/** Whether the person has the debug menu, which is for developers and testers. */
export async function isDebugMenuEnabled(): Promise<boolean> {
  if (isDebugBuild()) return true;
  if (!isPreReleaseBuild()) return false;
  return isInDebugMenuProgram();
}

export const useIsDebugMenuEnabled = createCohortixHook(isDebugMenuEnabled);

/** Whether people are asked for their favorite ingredients. */
export const isFoodsILikeEnabled = measured(() =>
  isFeatureEnabledForCustomer(FOODS_I_LIKE, {
    featureIsReadyForAlpha: false,
    featureIsReadyForBeta: false,
    featureIsReadyForStore: false,
  }),
);

export const useIsFoodsILikeEnabled = createCohortixHook(isFoodsILikeEnabled);

/** Whether there are meals to plan for the person. False until it's known. */
export const useHasManagedMeals = createCohortixHook(() =>
  nutritionPreferencesClient.getMealTypes().then(
    (mealTypes) => mealTypes.length > 0,
    () => false,
  ),
);

/** Whether the person has an eating style, and so has finished the first run. */
export const getFtueStatus = (): Promise<boolean> =>
  nutritionPreferencesClient.getEatingStyle().then(
    () => true,
    () => false,
  );
