import { useCallback } from 'react';

import { useAsyncLoader } from '#platform/loading';

import { resolveAgeAsync } from './resolveAgeAsync';

export type HeartRateIntensity = 'high' | 'medium' | 'low' | 'unknown';

export const DEFAULT_AGE = 30;

/** Compares the heart rate with the usual maximum at that age. */
export function calculateHeartRateIntensity(age: number, bpm?: number | null): HeartRateIntensity {
  if (!bpm) return 'unknown';
  const percent = (100 * bpm) / (220 - age);
  if (percent >= 70) return 'high';
  return percent >= 50 ? 'medium' : 'low';
}

export function useIntensityResolverFromAge() {
  const age = useAsyncLoader(resolveAgeAsync).value ?? DEFAULT_AGE;
  return useCallback((bpm?: number | null) => calculateHeartRateIntensity(age, bpm), [age]);
}
