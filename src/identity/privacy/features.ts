import type { FeatureDefinition } from '#platform/configuration';

/** The switch that has the voice assistant remember the PIN for a moment. */
export const pinTimeout: FeatureDefinition = {
  featureName: 'RIVUZE_SAYRA_PIN_TIMEOUT',
  source: 'experiment',
};
