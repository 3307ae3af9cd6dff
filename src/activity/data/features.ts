import type { FeatureStatusValue } from '#biometrics/data';

export function available<Value>(value: Value | null | undefined): FeatureStatusValue<Value> {
  return { featureStatus: 'Available', value: value ?? null };
}

/** Cuts toward zero, and never gives the -0 that would be printed with its sign. */
export function floorRoundedNegativeAndPostiveValues(value: number): number {
  return Math.trunc(value) + 0;
}
