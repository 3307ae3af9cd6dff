// What the two graphs of a few labeled bars share.

import type { ComponentType, ReactNode } from 'react';

import type { AxisBounds, GraphPoint } from '#biometrics/graph-data';
import { type BarLabelProps, ChartBars, HorizontalAxis } from '#ui/charts';
import { isFigure } from '#ui/numbers';

import { colorOfPoints, type DataColors } from '../drawing/colorOfPoints';
import { SPOKEN_FORMS } from '../drawing/describeValues';
import { getString } from '../strings';

/** `x` and `y` are just above the middle of the bar. */
export type GenericBarLabelProps = BarLabelProps<GraphPoint>;

export interface AxisDomain extends AxisBounds {
  interval?: number | null;
}

export interface GenericBarGraphProps extends DataColors {
  data?: readonly GraphPoint[] | null;
  cornerRadius?: number;
  /** The text above a bar. */
  barLabelFormatter?: (point: GraphPoint) => string;
  /** Draws the text above a bar with react-native-svg, if it isn't to be plain. */
  barLabels?: ComponentType<GenericBarLabelProps>;
  /** Layers in place of the bars of `data`. */
  barElements?: ReactNode;
  /** The height of the chart, which is at least 180 points. */
  chartHeight?: number;
  /** By default, the width of the window. */
  chartWidth?: number;
  testID?: string;
}

const LEAST_HEIGHT = 180;

export const getChartHeight = (wanted = 0): number => Math.max(LEAST_HEIGHT, wanted);

export function GenericBars(props: GenericBarGraphProps & { barWidth: number }) {
  const { data, barElements, barLabels: Label } = props;
  if (barElements) return barElements;

  return (
    <ChartBars
      data={data ?? []}
      color={colorOfPoints(props)}
      barWidth={props.barWidth}
      cornerRadius={props.cornerRadius}
      formatLabel={props.barLabelFormatter}
      renderLabel={Label && ((label) => <Label {...label} />)}
    />
  );
}

interface BarsAxisProps {
  labels: readonly string[];
  /** By default 1, 2, 3… */
  tickValues?: readonly number[];
  fontFamily: string;
}

export function BarsAxis({ fontFamily, ...ticks }: BarsAxisProps) {
  return <HorizontalAxis {...ticks} tickSize={6} labelPadding={3} labelStyle={{ fontFamily }} />;
}

/** What the screen reader says: each bar with its label. */
export function describeBars(
  { data, barLabelFormatter }: GenericBarGraphProps,
  labelOf: (x: number) => string,
): string {
  const spoken = (data ?? []).flatMap((point) => {
    if (!isFigure(point.y)) return [];
    const value = barLabelFormatter?.(point) || SPOKEN_FORMS.raw(point.y);
    return getString('spoken_bar', { label: labelOf(point.x), value });
  });
  return spoken.join('. ') || getString('spoken_no_values', { title: getString('graph') });
}
