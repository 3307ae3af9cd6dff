import * as v from 'valibot';

import { PfpLog, StorageKey } from '#fitness-plan/base';
import type { BuildSetting } from '#native';
import {
  buildSettings,
  describeError,
  enumOf,
  isStoreBuild,
  readStoredJson,
} from '#platform/utilities';

/** The environments of the recommendation service. */
export const HealthRecAPIStage = enumOf(['PROD_NA', 'GAMMA_NA', 'BETA_NA', 'DEV']);
export type HealthRecAPIStage = keyof typeof HealthRecAPIStage;

const STORED_STAGE_KEY = StorageKey.environmentFacingStage;

const noKey = () => '';
const setting = (name: BuildSetting) => () => buildSettings.get(name);

/** Hosts and keys are read at each use, so that a build without them fails there. */
const ENDPOINTS = {
  PROD_NA: { host: setting('recommendationsHost'), key: setting('recommendationsKey') },
  GAMMA_NA: { host: setting('recommendationsGammaHost'), key: setting('recommendationsGammaKey') },
  BETA_NA: { host: setting('recommendationsBetaHost'), key: setting('recommendationsBetaKey') },
  DEV: { host: setting('recommendationsDevHost'), key: noKey },
};

/** The keys of the questionnaire service, for the plan's own questionnaire. */
const QUESTIONNAIRE_KEYS = {
  PROD: setting('questionnairesPlanKey'),
  GAMMA: setting('questionnairesPlanGammaKey'),
};

let stage: HealthRecAPIStage = HealthRecAPIStage.PROD_NA;

/** Which services the plan asks, and how. Read each where it's used: they change with the stage. */
export const PFPConsts = {
  get HEALTH_REC_STAGE() {
    return stage;
  },
  get HEALTH_REC_HOST() {
    return ENDPOINTS[stage].host();
  },
  get HEALTH_REC_API_KEY() {
    return ENDPOINTS[stage].key();
  },
  /**
   * The stage of the questionnaire service. It's production if the recommendation service is, and
   * otherwise gamma.
   */
  get WOB_CONFIG_STAGE(): keyof typeof QUESTIONNAIRE_KEYS {
    return stage === HealthRecAPIStage.PROD_NA ? 'PROD' : 'GAMMA';
  },
  get WOB_CONFIG_API_KEY() {
    return QUESTIONNAIRE_KEYS[PFPConsts.WOB_CONFIG_STAGE]();
  },
};

/** Switches all later requests to another stage. */
export function setAppEnvByStage(chosen: HealthRecAPIStage): void {
  stage = chosen;
}

/**
 * Switches to the stage that a tester has stored. Store builds ignore it. Await this before any
 * request.
 */
export async function initializeDebugEndpointsConfig(): Promise<void> {
  if (isStoreBuild()) return;
  try {
    const stored = await readStoredJson(STORED_STAGE_KEY, v.enum(HealthRecAPIStage));
    const chosen = stored ?? HealthRecAPIStage.PROD_NA;
    PfpLog.info(`Initialized PFP to face ${chosen.split('_')[0]} environment`);
    setAppEnvByStage(chosen);
  } catch (error) {
    PfpLog.error(`Error in initializeDebugEndpointsConfig - ${describeError(error)}`);
  }
}
