import type { FeatureDefinition } from '#platform/configuration';

/** The feature that shows the band's live figures over videos. */
export const biometricOverlay: FeatureDefinition = {
  featureName: 'PLAYBACK_RIVUZE_361678',
  source: 'experiment',
};
