import { isDebugBuild, isStoreBuild } from '#platform/utilities';

import { isForAlphaUsers } from '../gates/programAccess';
import { RivuzeCohortix } from './RivuzeCohortix';

interface Experiment {
  cohortixId: string;
  /** The treatment under which the feature counts as launched. */
  launchTreatment: string;
}

export interface ExperimentGate {
  alphaCohortix: Experiment;
  betaCohortix: Experiment;
  storeCohortix: Experiment;
}

export interface FeatureReadiness {
  featureIsReadyForAlpha: boolean;
  featureIsReadyForBeta: boolean;
  featureIsReadyForStore: boolean;
}

/** The experiment of this build's and account's audience, if the feature is ready for that. */
async function chooseExperiment(
  gate: ExperimentGate,
  readiness: FeatureReadiness,
): Promise<Experiment | undefined> {
  if (isStoreBuild()) return readiness.featureIsReadyForStore ? gate.storeCohortix : undefined;

  const alpha = readiness.featureIsReadyForAlpha ? gate.alphaCohortix : undefined;
  const beta = readiness.featureIsReadyForBeta ? gate.betaCohortix : undefined;
  // Then the audience makes no difference, and isn't worth a request.
  if (!alpha && !beta) return undefined;
  return isDebugBuild() || (await isForAlphaUsers()) ? alpha : beta;
}

/**
 * Whether a feature is released to this account in this build. The third argument, which some gates
 * pass, changes nothing.
 */
export async function isFeatureEnabledForCustomer(
  gate: ExperimentGate,
  readiness: FeatureReadiness,
  _flag?: boolean,
): Promise<boolean> {
  const experiment = await chooseExperiment(gate, readiness);
  if (!experiment) return false;

  const treatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(experiment.cohortixId);
  return treatment === experiment.launchTreatment;
}
