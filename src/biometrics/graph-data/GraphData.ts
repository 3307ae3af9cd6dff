import type { TimeWindow } from '#platform/relative-time';
import type { ChartPoint, DayBreakdown, MonthBreakdown } from '#ui/charts';

/** A reading in its domain's own shape. Its time and its figure are read through getters. */
export type SourcePoint = object & {
  /** The reading's week within its month, counted from 0. */
  readonly sparseIndex?: number | null;
  /** The average line is the mean of these values. */
  readonly value?: number | null;
};

/** `x` is the index of a bucket, and `y` is null where the bucket is empty. */
export type GraphPoint = ChartPoint;

export interface PointGetters<Point> {
  /** An ISO 8601 text. */
  startTimeGetter(point: Point): string;
  yValueGetter(point: Point): number | null;
}

export interface TimeWindowSettings {
  timeWindow: Pick<TimeWindow, 'granularity' | 'startTime'>;
  /** The parts into which a day or a month is divided. Weeks don't need this. */
  period?: DayBreakdown | MonthBreakdown;
}

export type CustomSpanGrain = 'customSpanMinuteGrain' | 'customSpan30SecondGrain';

export interface CustomSpanSettings {
  granularitySettingType: CustomSpanGrain;
  /** ISO 8601 texts. The span grows to cover every reading. */
  startTime: string;
  endTime: string;
  /**
   * How late a reading may be without breaking the line, in per cent of the grain. The default is
   * 5.
   */
  bufferPercentage?: number;
}

export interface Readings<Point> extends PointGetters<Point> {
  data: readonly Point[];
  granularitySettings: TimeWindowSettings | CustomSpanSettings;
}

export interface AxisBounds {
  lower: number;
  upper: number;
}

export interface LineSegment {
  dataPoints: { x: number; y: number }[];
}

/** `x` counts seconds. A line without values has no segment, and a y axis from 0 to 0. */
export interface LineGraphData {
  lineSegments: LineSegment[];
  domain: { xAxis: AxisBounds; yAxis: AxisBounds };
}
