import type { FeatureDefinition } from '#platform/configuration';

/** The row that says how long the voice assistant remembers a PIN. */
export const pinTimeout: FeatureDefinition = {
  featureName: 'RIVUZE_SAYRA_PIN_TIMEOUT',
  source: 'experiment',
};
