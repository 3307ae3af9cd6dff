// Both functions change the given record, but nothing inside it, so a shallow copy is safe.

import { DEFAULT_HAS_OMIT_FEATURE_STATUS, type FeatureStatusValue } from '#biometrics/data';

import type { ActivityWorkoutSession } from '../sessions/ActivityWorkoutSession';
import type { ActivitySummarySchema } from '../summary/ActivitySummarySchema';
import {
  DISTANCE_BIOMETRICS,
  getActivitySessionUnsupportedBiometrics,
  getActivitySummarySupportedBiometrics,
  shouldSuppressUnsupportedBiometricValue,
  type BiometricCapabilities,
} from './capabilities';

const figureInSlot = (slot: object | null) => (slot && 'value' in slot ? slot.value : null);
const itself = (value: object | null) => value;

export function resolveActivitySummarySupportedCapabilities(
  summary: ActivitySummarySchema,
  capabilities: BiometricCapabilities | null,
): void {
  const { activityBiometrics, activityIntensityLevels, activityIntensityScores } =
    getActivitySummarySupportedBiometrics(capabilities);
  const supported = new Set<string>([
    ...activityBiometrics,
    ...activityIntensityLevels,
    ...activityIntensityScores,
  ]);

  function resolve<Features extends Record<string, FeatureStatusValue<object>>>(
    features: Features,
    innerValueOf: (value: object | null) => unknown,
  ): Features {
    const omitted = Object.entries(features)
      .filter(
        ([key, feature]) =>
          !supported.has(key) &&
          feature.featureStatus === 'Available' &&
          shouldSuppressUnsupportedBiometricValue(innerValueOf(feature.value), capabilities),
      )
      .map(([key]) => [key, DEFAULT_HAS_OMIT_FEATURE_STATUS] as const);
    return { ...features, ...Object.fromEntries(omitted) };
  }

  summary.biometrics = resolve(summary.biometrics, figureInSlot);
  summary.graphDataPoints = resolve(summary.graphDataPoints, itself);
  summary.intensityDurations = resolve(summary.intensityDurations, figureInSlot);
  summary.intensityScores = resolve(summary.intensityScores, figureInSlot);
  if (summary.type === 'D') summary.maxDataPoints = resolve(summary.maxDataPoints, itself);
  if (summary.type === 'W') {
    summary.dailyIntensityScores = resolve(summary.dailyIntensityScores, itself);
  }
}

export function resolveActivityWorkoutSessionSupportedCapabilities(
  session: ActivityWorkoutSession,
  capabilities: BiometricCapabilities | null,
): void {
  const neverShown: readonly string[] = session.hasDistanceBiometrics ? [] : DISTANCE_BIOMETRICS;

  for (const name of getActivitySessionUnsupportedBiometrics(capabilities)) {
    const feature = session[name];
    if (neverShown.includes(name) || feature.featureStatus !== 'Available') continue;
    if (shouldSuppressUnsupportedBiometricValue(feature.value, capabilities)) {
      session[name] = DEFAULT_HAS_OMIT_FEATURE_STATUS;
    }
  }
}
