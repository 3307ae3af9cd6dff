import { isFeatureUnlocked, useFeatureUnlocked } from '#platform/configuration';

import { sleepEnvironmentData } from '../../../features';

export const shouldSurfaceEnvironmentData = () => isFeatureUnlocked(sleepEnvironmentData);

/** Whether to show the bedroom's readings. False while that isn't known. */
export const useShouldSurfaceEnvironmentData = () => useFeatureUnlocked(sleepEnvironmentData);
