import type { FeatureDefinition } from '#platform/configuration';

/** Whether the row for the testers' application shows. */
export const previaApp: FeatureDefinition = {
  featureName: 'RIVUZE_PREVIA_APP',
  source: 'experiment',
};

/** Whether the cards of the person's devices also show in store builds. */
export const federatedSettings: FeatureDefinition = {
  featureName: 'RIVUZE_FEDERATED_SETTINGS',
  source: 'experiment',
};

export const tipsAndTricks: FeatureDefinition = { featureName: 'EducationTipsVideoForOrvelVistel' };
