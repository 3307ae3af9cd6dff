// Descriptions that a domain writes once for each figure and period, and from which a graph is
// drawn. The getters are methods, so that one table can hold descriptions of different kinds of
// points.

import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { TimeWindow } from '#platform/relative-time';
import type { HypnogramData, HypnogramStage } from '#ui/biometrics';
import type {
  DayBreakdown,
  HighlightRange,
  MonthBreakdown,
  TargetLine,
  VerticalAxisType,
} from '#ui/charts';

import type { GraphPoint, PointGetters, SourcePoint } from './GraphData';

export type GraphSetting =
  | 'SmoothLine'
  | 'InsertMaxInTheLine'
  | 'ShowHighlightPointLabel'
  | 'RenderBaseLine';

export interface ColorStop {
  stopPercentage: number;
  color: string;
  /** The opacity of the color, in per cent. */
  stopOpacity: number;
}

export interface BaseLines {
  type: 'RenderBaseLine';
  baseLineValues: readonly (number | null | undefined)[];
}

/** A bar graph's average line. */
export interface BiometricTargetLine {
  /** The line stands at this value instead of the mean, unless the value is 0. */
  defaultValue?: number;
  /** Without this color, there is no line. */
  axisColor?: string;
  axisFormat?: TargetLine['format'];
  gridStyle?: TargetLine['gridStyle'];
}

interface PointGraphOptions {
  title?: string;
  dataColor?: string;
  /** A point's own color. Without one, the point has `dataColor`. */
  pointDataColor?: (point: GraphPoint) => string | null | undefined;
  /** The default is "W". */
  monthBreakdown?: MonthBreakdown;
  /** The default is "H". */
  dayBreakdown?: DayBreakdown;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

interface TimeGraphOptions extends PointGraphOptions {
  graphType: 'bar' | 'line';
  /** A legend between the title and the chart. */
  customLegend?: ReactNode;
  additionalSetting?: readonly GraphSetting[];
  multipleColorStops?: readonly ColorStop[];
  highlightRanges?: readonly HighlightRange[];
  /** A line at a fixed value. A bar graph's average line takes its place. */
  targetLine?: TargetLine;
  /** The axes of a graph without data. */
  defaultAxisRange?: {
    emptyVerticalAxisRange?: readonly [low: number, high: number];
    emptyTimeAxisRange?: readonly number[];
  };
  /** The y axis begins at 0 unless this is false. */
  anchorAtZero?: boolean;
  verticalAxisType?: VerticalAxisType;
  verticalAxisInterval?: number;
  showTickMarksOnTimeAxis?: boolean;
  /** How many hours to add to the labels of a day's axis. */
  timeFormatAdjustment?: number;
}

interface TemperatureGraphOptions extends PointGraphOptions {
  graphType: 'temperature';
  defaultAxisRange?: { base: number; deviation: number };
}

interface HypnogramOptions {
  graphType: 'hypnogram';
  stages: readonly HypnogramStage[];
  recommendationText?: string;
  recommendationTextAccessibilityLabel?: string;
  testID?: string;
}

interface WindowOverride {
  /** The time window that is really shown, such as the week around a day. */
  overrideTimeWindow?: (timeWindow: TimeWindow) => TimeWindow;
}

interface PointSource<Schema, Point> extends PointGetters<Point>, WindowOverride {
  dataGetter(schema: Schema): readonly Point[] | null | undefined;
}

export interface TimeGraphDescription<Schema, Point = SourcePoint>
  extends TimeGraphOptions, PointSource<Schema, Point> {
  /** The highlighted point is placed on the five-minute grid of its day. */
  highlightPointGetter?(schema: Schema): Point | null | undefined;
  biometricTargetLine?: BiometricTargetLine;
}

export interface TemperatureGraphDescription<Schema, Point = SourcePoint>
  extends TemperatureGraphOptions, PointSource<Schema, Point> {}

export interface HypnogramDescription<Schema> extends HypnogramOptions {
  dataGetter(schema: Schema): HypnogramData | null | undefined;
  getStagesOverride?(schema: Schema): readonly HypnogramStage[] | null | undefined;
}

export interface CustomGraphDescription<Schema> extends WindowOverride {
  graphType: 'custom';
  /** The page that shows the graph calls this with the `data` and `timeWindow` of the props. */
  renderGraph(data: Schema | null, timeWindow: TimeWindow): ReactNode;
}

/** `Schema` is what the page has loaded. */
export type GraphDescription<Schema, Point = SourcePoint> =
  | TimeGraphDescription<Schema, Point>
  | TemperatureGraphDescription<Schema, Point>
  | HypnogramDescription<Schema>
  | CustomGraphDescription<Schema>;

export interface TimeGraphProps extends TimeGraphOptions {
  data: readonly GraphPoint[] | null;
  /** Points of a custom span name their grain in place of a window. */
  timeWindow: TimeWindow | 'customTimeSpan' | '30SecondsCustomTimeSpan';
  highlightPoint?: GraphPoint;
  additionalSettingBaseLine?: BaseLines;
}

export interface TemperatureGraphProps extends TemperatureGraphOptions {
  data: readonly GraphPoint[] | null;
  timeWindow: TimeWindow;
}

export interface HypnogramProps extends HypnogramOptions {
  data: HypnogramData | null;
}

export interface CustomGraphProps<Schema> extends CustomGraphDescription<Schema> {
  data: Schema | null;
  timeWindow: TimeWindow;
  additionalSettingBaseLine?: BaseLines;
}

export type BiometricGraphProps<Schema = unknown> =
  | TimeGraphProps
  | TemperatureGraphProps
  | HypnogramProps
  | CustomGraphProps<Schema>;
