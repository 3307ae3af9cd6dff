import { STORE_REVIEW_COHORTIX_ID, type FeatureDefinition } from '#platform/configuration';

const experiment = (featureName: string): FeatureDefinition => ({
  featureName,
  source: 'experiment',
});

/** Whether to ask people for a rating in the store. */
export const storeReview = experiment(STORE_REVIEW_COHORTIX_ID);

export type ReviewPlacement = 'CorvaneReviewBottomSheet' | 'DeviceSettingsWidget';
type Invitations = Record<ReviewPlacement, FeatureDefinition>;

const wearableReview: Invitations = {
  CorvaneReviewBottomSheet: experiment('RIVUZE_APP_PLATFORM_438638'),
  DeviceSettingsWidget: experiment('RIVUZE_APP_PLATFORM_438646'),
};

const orvelSolvyReview: Invitations = {
  CorvaneReviewBottomSheet: experiment('RIVUZE_APP_PLATFORM_565161'),
  DeviceSettingsWidget: experiment('RIVUZE_APP_PLATFORM_565152'),
};

/** The invitations to review a device, by the device's family. */
export const deviceReviews = new Map([
  ['rossel', wearableReview],
  ['qzv', wearableReview],
  ['OrvelSolvy', orvelSolvyReview],
]);
