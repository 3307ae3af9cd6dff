import type { FeatureDefinition } from '#platform/configuration';

const experiment = (featureName: string): FeatureDefinition => ({
  featureName,
  source: 'experiment',
});

/** Whether a weight can be entered by hand. People with a fitness plan can always do that. */
export const manualWeightEntry = experiment('BODY_RIVUZE_512840');
/** Whether the muscle mass is shown. People with a fitness plan always see it. */
export const muscleMassPercentage = experiment('BODY_RIVUZE_538117');
export const fatFreeMassIndex = experiment('BODY_RIVUZE_538126');
/** Whether the camera sets its exposure by the person's body before they turn. */
export const manualExposure = experiment('BODY_RIVUZE_549303');

/** The beta feature that looks for the body from head to knee only, for small rooms. */
export const HEAD_TO_KNEE = 'Halvek';

/** The beta features with which a capture is labeled, in this order. */
export const vbcSpecificFeatures = [
  'Tarvo',
  'Belmar',
  'Corsa',
  'Pendrel',
  'Zumi',
  'Delphy',
  HEAD_TO_KNEE,
] as const;
