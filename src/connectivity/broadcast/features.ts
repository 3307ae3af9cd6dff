import type { FeatureDefinition } from '#platform/configuration';

export const heartRateBroadcast: FeatureDefinition = { featureName: 'BleHrSharing' };
