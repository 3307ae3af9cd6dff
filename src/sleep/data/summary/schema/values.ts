// Turns the service's values into those of the record.

import type { FeatureStatusValue } from '#biometrics/data';
import { filterMap, isDebugBuild } from '#platform/utilities';

import type { ServicePoint } from './queries';
import type { SleepBiometric, SleepDataPoint } from './SleepSummarySchema';

export function available<Value>(value: Value | null): FeatureStatusValue<Value> {
  return { featureStatus: 'Available', value };
}

export function toBiometric(amount: number | null | undefined): SleepBiometric {
  return available({ value: typeof amount === 'number' ? { value: amount, unit: null } : null });
}

/** Leaves out points that have no amount. */
export function toDataPoints(points: readonly ServicePoint[] | null | undefined): SleepDataPoint[] {
  return filterMap(points ?? [], ({ timeString, data }) => {
    const value = data?.amount;
    return typeof value === 'number' ? { startTime: timeString, value } : null;
  });
}

/** Reports a type that the service has learned since. Debug builds fail, others use a fallback. */
export function throwInDebugBuild(message: string): void {
  if (isDebugBuild()) throw new Error(message);
}
