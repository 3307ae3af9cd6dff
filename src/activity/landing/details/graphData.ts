/*
 * Turns the series of an activity summary into the points that the time graphs draw. The getters
 * take a key first and return a function of the summary, so a graph description can hold them
 * before any data has loaded. A missing summary or series gives no list, and no error.
 */
import { DateTime } from 'luxon';

import {
  floorRoundedNegativeAndPostiveValues,
  type ActivitySummaryBiometric,
  type ActivitySummarySchema,
  type IntensityLevel,
  type SummaryDataPoint,
} from '#activity/data';
import {
  interimExtractFeatureAttributeValueOrNull,
  type FeatureStatusValue,
} from '#biometrics/data';
import type { TimeGraphDescription } from '#biometrics/graph-data';

export type Summary = ActivitySummarySchema | null;
type RecordKey = ActivitySummaryBiometric | IntensityLevel;

export interface QuantityPoint {
  value: number;
  startTime: string;
  sparseIndex: number | undefined;
}

type QuantityGraph = TimeGraphDescription<Summary, QuantityPoint>;

function toPoint({ value, timeString, sparseIndex }: SummaryDataPoint): QuantityPoint {
  return { value, startTime: timeString, sparseIndex };
}

/** Reads a point's time as local time, though a day's times are marked as UTC. */
function keepClockTime(point: QuantityPoint): QuantityPoint {
  // For example, 08:00Z becomes 08:00 in the phone's zone, not 10:00 as a plain conversion to a
  // zone two hours ahead would give. If the time can't be written as ISO, the original string is
  // kept.
  const time = DateTime.fromISO(point.startTime)
    .toUTC()
    .setZone('default', { keepLocalTime: true });
  return { ...point, startTime: time.toISO() ?? point.startTime };
}

export const quantityGraphDataGetter = (key: RecordKey) => (summary: Summary) => {
  // Widens the type so that one key can index the series whatever the kind of summary; a key that
  // a summary lacks reads as undefined.
  const series: Partial<Record<RecordKey, FeatureStatusValue<SummaryDataPoint[]>>> | undefined =
    summary?.graphDataPoints;
  return interimExtractFeatureAttributeValueOrNull(series?.[key])?.map(toPoint);
};

export const quantityGraphDataGetterForDay = (key: RecordKey) => (summary: Summary) =>
  quantityGraphDataGetter(key)(summary)?.map(keepClockTime);

export const quantityMaxDataGetterForDay =
  (key: 'MaxHeartRate' | 'RestingHeartRate') => (summary: Summary) => {
    // The check narrows the type to a day's summary before `maxDataPoints` is read. Other periods
    // have no peak here.
    if (summary?.type !== 'D') return undefined;
    const point = interimExtractFeatureAttributeValueOrNull(summary.maxDataPoints[key]);
    return point ? keepClockTime(toPoint(point)) : undefined;
  };

/**
 * Adds the two getters that quantity graphs share. The parameter's type leaves them out, so a
 * caller can't pass its own by mistake.
 */
export function quantityGraphSection(
  graph: Omit<QuantityGraph, 'yValueGetter' | 'startTimeGetter'>,
): { graphProps: QuantityGraph } {
  return {
    graphProps: {
      ...graph,
      yValueGetter: ({ value }) => floorRoundedNegativeAndPostiveValues(value),
      startTimeGetter: ({ startTime }) => startTime,
    },
  };
}
