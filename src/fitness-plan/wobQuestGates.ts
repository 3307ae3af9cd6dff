import {
  isFeatureEnabledForCustomer,
  type ExperimentGate,
  type FeatureReadiness,
} from '#platform/configuration';

const experiment = (cohortixId: string) => ({ cohortixId, launchTreatment: 'T1' });

const SETTINGS_GATE: ExperimentGate = {
  alphaCohortix: experiment('WOB_QUEST_SETTINGS_632483'),
  betaCohortix: experiment('WOB_QUEST_SETTINGS_632495'),
  storeCohortix: experiment('WOB_QUEST_SETTINGS_632496'),
};
const SETTINGS_READINESS: FeatureReadiness = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: false,
  featureIsReadyForStore: false,
};

const OOBE_GATE: ExperimentGate = {
  alphaCohortix: experiment('WOB_QUEST_459628'),
  betaCohortix: experiment('WOB_QUEST_561959'),
  storeCohortix: experiment('WOB_QUEST_561970'),
};
/** So far the questionnaire is on for nobody. */
const OOBE_READINESS: FeatureReadiness = {
  featureIsReadyForAlpha: false,
  featureIsReadyForBeta: false,
  featureIsReadyForStore: false,
};

/** Whether onboarding asks for the person's wellness objectives. */
export const isWobEnabledInOobe = (): Promise<boolean> =>
  isFeatureEnabledForCustomer(OOBE_GATE, OOBE_READINESS);

/** Whether the settings let people change their wellness objectives. */
export const isWobEnabledInAppSettings = (): Promise<boolean> =>
  isFeatureEnabledForCustomer(SETTINGS_GATE, SETTINGS_READINESS);
