import type { ExperimentGate, FeatureDefinition, FeatureReadiness } from '#platform/configuration';

export const pin: FeatureDefinition = { featureName: 'PCAPinMigrationPhase1' };

const launched = (cohortixId: string) => ({ cohortixId, launchTreatment: 'T1' });

export const pinGate: ExperimentGate = {
  alphaCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_ALPHA_505438'),
  betaCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_BETA_505447'),
  storeCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_PROD_V1_634920'),
};

export const pinReadiness: FeatureReadiness = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: false,
};
