import type { FeatureDefinition } from '#platform/configuration';

/** Whether the person sees what the bedside device measures of their room. */
export const sleepEnvironmentData: FeatureDefinition = {
  featureName: 'SLEEP_RIVUZE_427733',
  source: 'experiment',
};
