// Decides which figures a person can have. Others are left off the screen, unless they have a
// value.

import { isDebugBuild } from '#platform/utilities';

import {
  ACTIVITY_INTENSITY_LEVELS,
  type ActivitySummaryBiometric,
  type IntensityLevel,
} from '../summary/ActivitySummarySchema';

export type BiometricsOverride =
  | { type: 'NoOverrides' }
  | { type: 'Available'; dataTreatment: 'OmitAllBiometricData' | 'OmitNullBiometricData' };

export interface BiometricCapabilities {
  showBiometrics: 'Available' | 'Unavailable';
  /** The developer's override. It only counts in debug builds. */
  debugOverride?: BiometricsOverride;
}

type Capabilities = BiometricCapabilities | null | undefined;

interface SupportedBiometrics {
  activityBiometrics: readonly ActivitySummaryBiometric[];
  activityIntensityLevels: readonly IntensityLevel[];
  activityIntensityScores: readonly IntensityLevel[];
}

const FULL: SupportedBiometrics = {
  activityBiometrics: ['ActivityScore', 'Calories', 'MaxHeartRate', 'RestingHeartRate', 'Steps'],
  activityIntensityLevels: ACTIVITY_INTENSITY_LEVELS,
  activityIntensityScores: ACTIVITY_INTENSITY_LEVELS,
};

const REDUCED: SupportedBiometrics = {
  activityBiometrics: ['ActivityScore'],
  activityIntensityLevels: ['High', 'Medium', 'Low'],
  activityIntensityScores: ['High', 'Medium', 'Low'],
};

export const DISTANCE_BIOMETRICS = ['pace', 'distance', 'speed'] as const;
const SESSION_BIOMETRICS = [
  'calories',
  'maxHeartRate',
  'averageHeartRate',
  'steps',
  ...DISTANCE_BIOMETRICS,
] as const;

function treatmentInForce(capabilities: Capabilities) {
  const override = capabilities?.debugOverride;
  return override?.type === 'Available' && isDebugBuild() ? override.dataTreatment : undefined;
}

function isReduced(capabilities: Capabilities): boolean {
  return capabilities?.showBiometrics === 'Unavailable' || !!treatmentInForce(capabilities);
}

export function getActivitySummarySupportedBiometrics(capabilities: Capabilities) {
  return isReduced(capabilities) ? REDUCED : FULL;
}

export function getActivitySessionUnsupportedBiometrics(capabilities: Capabilities) {
  return isReduced(capabilities) ? [...SESSION_BIOMETRICS] : [];
}

export function shouldSuppressUnsupportedBiometricValue(
  value: unknown,
  capabilities: Capabilities,
): boolean {
  if (treatmentInForce(capabilities) === 'OmitAllBiometricData') return true;
  return isReduced(capabilities) && (value === null || value === undefined);
}
