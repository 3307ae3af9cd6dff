import type { FeatureDefinition } from '#platform/configuration';

/** Whether the voice assistant can remember the PIN for a moment. */
export const pinTimeout: FeatureDefinition = {
  featureName: 'RIVUZE_SAYRA_PIN_TIMEOUT',
  source: 'experiment',
};
