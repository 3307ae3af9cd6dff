import type { FeatureDefinition } from '#platform/configuration';

/** The row that leads to the application for testers. */
export const previaApp: FeatureDefinition = {
  featureName: 'RIVUZE_PREVIA_APP',
  source: 'experiment',
};

/** The cards of the person's devices, in store builds too. */
export const federatedSettings: FeatureDefinition = {
  featureName: 'RIVUZE_FEDERATED_SETTINGS',
  source: 'experiment',
};

export const tipsAndTricks: FeatureDefinition = { featureName: 'EducationTipsVideoForOrvelVistel' };
