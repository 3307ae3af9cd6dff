import {
  type ExperimentGate,
  type FeatureReadiness,
  getFeatureTreatments,
  isFeatureEnabledForCustomer,
} from '#platform/configuration';
import { isStoreBuild } from '#platform/utilities';

const FEATURE = 'PCAPinMigrationPhase1';
const ENABLED = 'T1';

const READINESS: FeatureReadiness = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: false,
};

const launched = (cohortixId: string) => ({ cohortixId, launchTreatment: ENABLED });

const EXPERIMENTS: ExperimentGate = {
  alphaCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_ALPHA_505438'),
  betaCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_BETA_505447'),
  storeCohortix: launched('RIVUZE_IDENTITY_PCA_PHASE_1_PROD_V1_634920'),
};

async function isPinBetaUser(isReadyForStore: boolean): Promise<boolean> {
  const { treatmentData } = await getFeatureTreatments({ features: [{ name: FEATURE }] });
  return treatmentData[FEATURE] === ENABLED && (isReadyForStore || !isStoreBuild());
}

/** Rejects if the treatment can't be found out: a guessed no would lead a person past their PIN. */
export async function isPinFeatureEnabled(): Promise<boolean> {
  const isBetaUser = await isPinBetaUser(READINESS.featureIsReadyForStore);
  const isLaunched = await isFeatureEnabledForCustomer(EXPERIMENTS, READINESS, false);
  return isBetaUser || isLaunched;
}
