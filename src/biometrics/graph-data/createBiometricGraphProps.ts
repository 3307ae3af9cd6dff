/*
 * Turns a graph's description, the loaded schema and a time window into the props for drawing.
 * Hypnograms branch off first because they have no window. For the rest the window is settled
 * before the points are placed, since it decides the buckets. A graph that is loading or has
 * failed returns before its data getter is called, so the getters needn't cope with a half-loaded
 * schema.
 */
import { DateTime } from 'luxon';

import type { TimeWindow } from '#platform/relative-time';
import type { TargetLine } from '#ui/charts';

import { isFigure } from './buckets';
import type { GraphPoint, SourcePoint } from './GraphData';
import type {
  BaseLines,
  BiometricGraphProps,
  BiometricTargetLine,
  GraphDescription,
  HypnogramDescription,
  HypnogramProps,
  TemperatureGraphDescription,
  TimeGraphDescription,
} from './GraphDescription';
import {
  normalizeBiometricGraphData,
  xValueFor5MinuteDatapointWithinDay,
} from './normalizeBiometricGraphData';

function createHypnogramProps<Schema>(
  description: HypnogramDescription<Schema>,
  schema: Schema,
): HypnogramProps {
  // The spread comes first, so that the night's own stages replace those of the description.
  return {
    ...description,
    data: description.dataGetter(schema) ?? null,
    stages: description.getStagesOverride?.(schema) ?? description.stages,
  };
}

function placePoints<Schema, Point extends SourcePoint>(
  description: TimeGraphDescription<Schema, Point> | TemperatureGraphDescription<Schema, Point>,
  data: readonly Point[],
  timeWindow: TimeWindow,
): GraphPoint[] | null {
  // Placing no readings would give a full row of empty buckets, such as seven for a week. Null
  // says that there is no data at all.
  if (data.length === 0) return null;

  const { startTimeGetter, yValueGetter, monthBreakdown = 'W', dayBreakdown = 'H' } = description;
  // Only a month takes `monthBreakdown`. Every other window is handed `dayBreakdown`, even a week,
  // which has no use for it.
  const period = timeWindow.granularity === 'M' ? monthBreakdown : dayBreakdown;
  const granularitySettings = { timeWindow, period };
  return normalizeBiometricGraphData({ data, granularitySettings, startTimeGetter, yValueGetter });
}

function placeHighlight<Schema, Point>(
  description: TimeGraphDescription<Schema, Point>,
  schema: Schema,
): GraphPoint | undefined {
  const point = description.highlightPointGetter?.(schema);
  if (!point) return undefined;

  const time = DateTime.fromISO(description.startTimeGetter(point));
  // A time that can't be read gives no highlight, rather than one whose x is NaN.
  if (!time.isValid) return undefined;
  return { x: xValueFor5MinuteDatapointWithinDay(time), y: description.yValueGetter(point) };
}

/** Days without a value are unknown, not 0, so the mean leaves them out. */
function meanOf(points: readonly SourcePoint[]): number | undefined {
  // This reads the `value` field and not `yValueGetter`, so points without that field have no
  // mean.
  const values = points.map(({ value }) => value).filter(isFigure);
  if (values.length === 0) return undefined;
  return values.reduce((sum, value) => sum + value, 0) / values.length;
}

function createAverageLine(line: BiometricTargetLine, points: readonly SourcePoint[]): TargetLine {
  const { defaultValue, axisColor, axisFormat, gridStyle } = line;
  // `||` is deliberate in effect: a default of 0 falls through to the mean, as a missing one does.
  // With values 10, null and 20, a default of 8 gives 8, and a default of 0 gives 15.
  const value = axisColor && points.length > 0 ? defaultValue || meanOf(points) : undefined;
  return { value, color: axisColor, format: axisFormat, gridStyle };
}

/**
 * Gives the properties that a graph is drawn from. It places every reading, so a screen calls it
 * when its figures or its window change, not each time it draws. While loading and after a failure,
 * `data` is null.
 */
export function createBiometricGraphProps<Schema, Point extends SourcePoint>(
  requestedWindow: TimeWindow,
  description: GraphDescription<Schema, Point>,
  schema: Schema,
  isLoading: boolean,
  hasFailed = false,
  baseLineValues: BaseLines['baseLineValues'] = [],
): BiometricGraphProps<Schema> {
  const isEmpty = isLoading || hasFailed;
  if (description.graphType === 'hypnogram') {
    return isEmpty ? { ...description, data: null } : createHypnogramProps(description, schema);
  }

  const timeWindow = description.overrideTimeWindow?.(requestedWindow) ?? requestedWindow;
  const additionalSettingBaseLine: BaseLines = { type: 'RenderBaseLine', baseLineValues };
  const frame = { timeWindow, additionalSettingBaseLine };
  if (isEmpty) return { ...description, ...frame, data: null };
  if (description.graphType === 'custom') return { ...description, ...frame, data: schema };

  const points = description.dataGetter(schema) ?? [];
  const data = placePoints(description, points, timeWindow);
  if (description.graphType === 'temperature') return { ...description, data, timeWindow };

  // For a line graph this is false, and spreading false below adds nothing, so the description's
  // own `targetLine` stays. The average is taken from the source points, not from the buckets, so
  // two readings in one bucket both count.
  const averageLine = description.graphType === 'bar' && description.biometricTargetLine;
  return {
    ...description,
    ...frame,
    data,
    highlightPoint: placeHighlight(description, schema),
    ...(averageLine && { targetLine: createAverageLine(averageLine, points) }),
  };
}
