import type { FeatureStatusValue } from '#biometrics/data';

export function available<Value>(value: Value | null | undefined): FeatureStatusValue<Value> {
  return { featureStatus: 'Available', value: value ?? null };
}

/** Rounds toward zero, and never returns -0, which would be printed with its sign. */
export function floorRoundedNegativeAndPostiveValues(value: number): number {
  return Math.trunc(value) + 0;
}
