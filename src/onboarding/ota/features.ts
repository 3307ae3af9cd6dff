import type { FeatureDefinition } from '#platform/configuration';

/**
 * Whether the last update may finish in the background. It may, unless the person is in the
 * treatment.
 */
export const optionalOta: FeatureDefinition = {
  featureName: 'RIVUZE_APP_PLATFORM_292269',
  source: 'experiment',
  unlockedTreatments: ['C'],
};
