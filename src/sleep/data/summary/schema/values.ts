// From the service's values to those of the record.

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

/** Without those that have no amount. */
export function toDataPoints(points: readonly ServicePoint[] | null | undefined): SleepDataPoint[] {
  return filterMap(points ?? [], ({ timeString, data }) => {
    const value = data?.amount;
    return typeof value === 'number' ? { startTime: timeString, value } : null;
  });
}

/** For a type that the service has learnt since: developers hear of it, others get a fallback. */
export function throwInDebugBuild(message: string): void {
  if (isDebugBuild()) throw new Error(message);
}
