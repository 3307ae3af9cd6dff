/*
 * Holds the shared values for a period that has no figures. They are read-only to the type checker
 * at most, not frozen, so they must not be written to.
 */
import { DEFAULT_HAS_OMIT_FEATURE_STATUS } from '#biometrics/data';

import type { SleepGraphData } from './SleepSummarySchema';

export const AVAILABLE_NULL_BIOMETRIC_CONTAINER = {
  featureStatus: 'Available',
  value: { value: null },
} as const;

/**
 * A graph's value is the list of points itself, so null stands directly in its place, one level
 * higher than in the container above.
 */
const NO_VALUE = { featureStatus: 'Available', value: null } as const;

/**
 * The room's series are omitted instead of empty.
 */
export const EMPTY_SLEEP_GRAPH_DATA: SleepGraphData = {
  SleepScoreDataPoints: NO_VALUE,
  SleepDurationDataPoints: NO_VALUE,
  InBedDurationDataPoints: NO_VALUE,
  REMSleepPercentageDataPoints: NO_VALUE,
  LightSleepPercentageDataPoints: NO_VALUE,
  DeepSleepPercentageDataPoints: NO_VALUE,
  SleepOnsetLatencyDataPoints: NO_VALUE,
  SleepEfficiencyDataPoints: NO_VALUE,
  SleepAwakeningsDataPoints: NO_VALUE,
  WakeAfterSleepOnsetDurationDataPoints: NO_VALUE,
  SkinTemperatureDataPoints: NO_VALUE,
  AmbientLightLevelDataPoints: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  LightDisturbancesDataPoints: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  RoomHumidityDataPoints: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  RoomTemperatureDataPoints: DEFAULT_HAS_OMIT_FEATURE_STATUS,
};
