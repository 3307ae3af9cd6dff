import type { FeatureDefinition } from '#platform/configuration';

/**
 * While this feature is locked, the home page is digital-only: it shows neither tiles nor the state
 * of a device.
 */
export const DeviceBasedHomepageExperienceFeature = {
  featureName: 'DeviceBasedHomepageExperience',
  lockedTreatments: ['C'],
  unlockedTreatments: ['T1'],
} satisfies FeatureDefinition;
