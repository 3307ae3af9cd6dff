import { isFeatureUnlocked, useFeatureUnlocked } from '#platform/configuration';

import { sleepEnvironmentData } from '../../../features';

export const shouldSurfaceEnvironmentData = () => isFeatureUnlocked(sleepEnvironmentData);

/** False while it isn't known. */
export const useShouldSurfaceEnvironmentData = () => useFeatureUnlocked(sleepEnvironmentData);
