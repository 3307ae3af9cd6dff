// The figures of a week and a month, night by night.

import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  type FeatureStatusValue,
} from '#biometrics/data';
import { normalizeBiometricGraphData, type GraphPoint } from '#biometrics/graph-data';
import { createRelativeTimeWindow, type RelativeTime } from '#platform/relative-time';

import type { SleepFgsOverrideValues } from '../treatments/createFgsOverrideValues';
import { EMPTY_SLEEP_GRAPH_DATA } from './emptySummary';
import { extractGatedFeatureDataPoints, extractGatedFeatureWithTransformer } from './gatedFeatures';
import type { ServicePointList, SummaryOfNights, SwitchedFigure } from './queries';
import type { SleepBiometric, SleepDataPoint, SleepGraphData } from './SleepSummarySchema';
import { available, toDataPoints } from './values';

type Summary = SummaryOfNights | null;
type Overrides = SleepFgsOverrideValues | null;

/**
 * Turns one list of the summary into whole-numbered points and decides whether the person may see
 * them. The gate names the switched figure that governs the list. Without a gate the result is
 * Available, even with no points in it.
 */
function extractPoints(
  summary: Summary,
  list: ServicePointList,
  gate: SwitchedFigure | null,
  overrides: Overrides,
): FeatureStatusValue<SleepDataPoint[]> {
  // Values are rounded down, so a score of 70.9 is drawn as 70. A night without an amount gives no
  // point, which makes the list shorter than the period.
  const points = toDataPoints(summary?.[list]).map(({ startTime, value }) => ({
    startTime,
    value: Math.floor(value),
  }));
  if (!gate) return available(points);

  // An override has the last word in both directions: 'Unavailable' hides points that were sent,
  // and any other value shows the list even if the service has switched the figure off.
  const override = overrides?.[gate];
  const feature = summary?.sleepSummaryFeatures?.[gate];
  // Points that did arrive outweigh the switch. A missing entry for the feature doesn't count as
  // switched off, but an entry whose enabled is null does.
  const isSwitchedOff = points.length === 0 && feature && !feature.enabled;
  const isUnavailable = override ? override === 'Unavailable' : isSwitchedOff;
  return isUnavailable ? DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS : available(points);
}

/**
 * Uses the same gate as the score list in extractGraphData, so both agree on whether scores are
 * shown.
 */
export function extractHeroGraphData(
  summary: Summary,
  relativeTime: RelativeTime,
  overrides: Overrides,
): FeatureStatusValue<GraphPoint[]> {
  const scores = extractPoints(summary, 'sleepScoreDataPoints', 'sleepScore', overrides);
  if (scores.featureStatus !== 'Available') return scores;

  // Spreads the points over the days of the period. For June, a score of 70.9 on the 2nd becomes x
  // 2 with y 70, and a night without a score keeps its x with y null.
  return available(
    normalizeBiometricGraphData({
      data: scores.value ?? [],
      startTimeGetter: ({ startTime }) => startTime,
      yValueGetter: ({ value }) => value,
      granularitySettings: { timeWindow: createRelativeTimeWindow(relativeTime), period: 'D' },
    }),
  );
}

/**
 * Doesn't go through extractPoints, because deviations are small fractions: rounding down would
 * turn -0.25 into -1.
 */
function extractSkinTemperatures(summary: Summary): FeatureStatusValue<SleepDataPoint[]> {
  return extractGatedFeatureWithTransformer(
    summary?.skinTemperatureAggregate,
    'SkinTemperatureAggregate',
    ({ deviationDuringSleep }) => {
      // An empty list becomes null, so extractHighestSleepTemperature can tell that there is
      // nothing to compare.
      const points = toDataPoints(deviationDuringSleep);
      return available(points.length > 0 ? points : null);
    },
  );
}

export function extractHighestSleepTemperature(summary: Summary): SleepBiometric {
  const temperatures = extractSkinTemperatures(summary);
  if (temperatures.featureStatus !== 'Available') return temperatures;
  // Math.max without arguments gives -Infinity, so a period without temperatures has to end here.
  if (!temperatures.value) return DEFAULT_HAS_OMIT_FEATURE_STATUS;

  // The values are deviations and may be negative: -0.25, 0.75 and 0.75 give 0.75.
  const value = Math.max(...temperatures.value.map((point) => point.value));
  return available({ value: { value, unit: 'Temperature_Celsius' } });
}

export function extractGraphData(summary: Summary, overrides: Overrides): SleepGraphData {
  if (!summary) return EMPTY_SLEEP_GRAPH_DATA;

  // Binds the summary and the overrides, so each entry below names just its list and, where the
  // service can switch the figure off, its gate.
  const points = (list: ServicePointList, gate: SwitchedFigure | null = null) =>
    extractPoints(summary, list, gate, overrides);
  return {
    SleepScoreDataPoints: points('sleepScoreDataPoints', 'sleepScore'),
    SleepDurationDataPoints: points('sleepDurationDataPoints'),
    InBedDurationDataPoints: points('inBedDurationDataPoints'),
    REMSleepPercentageDataPoints: points('remSleepPercentageDataPoints', 'remSleepPercentage'),
    LightSleepPercentageDataPoints: points(
      'lightSleepPercentageDataPoints',
      'lightSleepPercentage',
    ),
    DeepSleepPercentageDataPoints: points('deepSleepPercentageDataPoints', 'deepSleepPercentage'),
    SleepOnsetLatencyDataPoints: points('sleepOnsetLatencyDataPoints', 'sleepOnsetLatency'),
    SleepEfficiencyDataPoints: points('sleepEfficiencyDataPoints'),
    SleepAwakeningsDataPoints: points('sleepAwakeningsDataPoints'),
    WakeAfterSleepOnsetDurationDataPoints: points('wakeAfterSleepOnsetDurationDataPoints'),
    SkinTemperatureDataPoints: extractSkinTemperatures(summary),
    AmbientLightLevelDataPoints: extractGatedFeatureDataPoints(summary, 'averageAmbientLightLevel'),
    LightDisturbancesDataPoints: extractGatedFeatureDataPoints(summary, 'lightDisturbances'),
    RoomHumidityDataPoints: extractGatedFeatureDataPoints(summary, 'averageHumidity'),
    RoomTemperatureDataPoints: extractGatedFeatureDataPoints(summary, 'averageTemperature'),
  };
}
