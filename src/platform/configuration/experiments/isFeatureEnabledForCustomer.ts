import { isDebugBuild, isStoreBuild } from '#platform/utilities';

import { isForAlphaUsers } from '../gates/programAccess';
import { RivuzeCohortix } from './RivuzeCohortix';

interface Experiment {
  cohortixId: string;
  /** The treatment that means that the feature is launched. */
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

/** Chooses the experiment for this build's and account's audience, if the feature has one. */
async function chooseExperiment(
  gate: ExperimentGate,
  readiness: FeatureReadiness,
): Promise<Experiment | undefined> {
  if (isStoreBuild()) return readiness.featureIsReadyForStore ? gate.storeCohortix : undefined;

  const alpha = readiness.featureIsReadyForAlpha ? gate.alphaCohortix : undefined;
  const beta = readiness.featureIsReadyForBeta ? gate.betaCohortix : undefined;
  // Without these experiments the audience doesn't matter, so no request is needed.
  if (!alpha && !beta) return undefined;
  return isDebugBuild() || (await isForAlphaUsers()) ? alpha : beta;
}

/**
 * Whether a feature is released to this account in this build. The third argument has no effect,
 * but some gates pass it.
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
