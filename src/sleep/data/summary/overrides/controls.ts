// What the developer pages set and the real pages read. It lasts until the application ends.

import { DebugStaticStateControl, useDebugState } from '#biometrics/data';

import type {
  RoomBiometricName,
  SleepDataPoint,
  SleepEnvironmentalArchitecture,
} from '../schema/SleepSummarySchema';

interface NoOverride {
  type: 'no-override';
}

/**
 * Each room reading needs two entries, such as RoomHumidity and RoomHumidityDataPoints. Both sets
 * of keys come from RoomBiometricName, so a new name there must be given here too.
 */
export type DebugEnvironmentOverrideState =
  | NoOverride
  | ({
      type: 'override';
      sleepEnvironmentalArchitecture: SleepEnvironmentalArchitecture;
    } & Record<RoomBiometricName, number | null> &
      Record<`${RoomBiometricName}DataPoints`, SleepDataPoint[]>);

export type DebugSourceAttributesOverrideState =
  | NoOverride
  | { type: 'device'; deviceTypeId: string }
  | { type: 'unknown' };

export type DebugSleepScoreOverrideState = NoOverride | { type: 'unavailable' };

/**
 * The controls are created once for the module, so whoever calls the hooks below shares one value,
 * and setting one override leaves the others alone.
 */
const environment = new DebugStaticStateControl<DebugEnvironmentOverrideState>({
  type: 'no-override',
});
const sourceAttributes = new DebugStaticStateControl<DebugSourceAttributesOverrideState>({
  type: 'no-override',
});
const sleepScore = new DebugStaticStateControl<DebugSleepScoreOverrideState>({
  type: 'no-override',
});

/**
 * The hooks give the value and its setter, in that order. They don't look at the kind of build:
 * whoever applies an override must check that.
 */
export const useDebugEnvironmentOverrides = () => useDebugState(environment);
export const useDebugSourceAttributesOverrides = () => useDebugState(sourceAttributes);
export const useDebugSleepScoreOverrides = () => useDebugState(sleepScore);
