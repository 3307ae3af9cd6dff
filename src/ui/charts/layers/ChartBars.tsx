import type { ReactNode } from 'react';
import { G, Path } from 'react-native-svg';

import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { clamp } from '../frame/bounds';
import { useChart, useChartExtent } from '../frame/chartContext';
import { barPath, type CornerRadii } from './barPath';
import { ChartLabel } from './ChartLabel';
import { type ChartPoint, colorOf, hasValue, type PointColor } from './ChartPoint';

export interface Bar extends ChartPoint {
  /** The value at which the bar begins. By default it's 0. `y` is then the bar's length. */
  base?: number;
}

export interface BarLabelProps<Point> {
  point: Point;
  text: string;
  /** The place of the label: above the middle of the bar, in points of the frame. */
  x: number;
  y: number;
}

interface ChartBarsProps<Point> {
  data: readonly Point[];
  color: PointColor<Point>;
  /**
   * The bars' width in points. By default, a bar takes `barRatio` of the distance between two whole
   * x.
   */
  barWidth?: number;
  barRatio?: number;
  cornerRadius?: number | ((point: Point) => CornerRadii);
  /** The color of a thin line around each bar, which separates it from adjacent ones. */
  outlineColor?: string;
  /** The text above a bar. The next prop can change how it's drawn. */
  formatLabel?: (point: Point) => string;
  renderLabel?: (label: BarLabelProps<Point>) => ReactNode;
}

const THINNEST_BAR = 1;
const WIDEST_BAR = 48;
const LABEL_STYLE = {
  color: rivuzeColorsV2.coreDark,
  fontFamily: fontsV2.orlen.regular,
  fontSize: 13,
  lineHeight: 16,
};

function renderPlainLabel({ text, x, y }: BarLabelProps<unknown>) {
  return <ChartLabel text={text} x={x} y={y} verticalAnchor="bottom" style={LABEL_STYLE} />;
}

const endsOf = ({ base = 0, y }: Bar) => [base, base + (y ?? 0)];

export function ChartBars<Point extends Bar>({
  data,
  color,
  barWidth,
  barRatio = 0.6,
  cornerRadius = 0,
  outlineColor,
  formatLabel,
  renderLabel = renderPlainLabel,
}: ChartBarsProps<Point>) {
  useChartExtent({ x: data.map((point) => point.x), y: [0, ...data.flatMap(endsOf)] });
  const { x, y, domain } = useChart();

  // A single bar has no distance to the next.
  const step = x(1) - x(0) || WIDEST_BAR;
  const width = barWidth ?? clamp(step * barRatio, [THINNEST_BAR, WIDEST_BAR]);

  return data.filter(hasValue).map((point, index) => {
    const ends = endsOf(point).map((value) => y(clamp(value, domain.y)));
    const top = Math.min(...ends);
    const bottom = Math.max(...ends);
    const middle = x(point.x);
    const box = { top, bottom, left: middle - width / 2, right: middle + width / 2 };
    const radii =
      typeof cornerRadius === 'number'
        ? { top: cornerRadius, bottom: cornerRadius }
        : cornerRadius(point);

    return (
      <G key={index}>
        {bottom > top && (
          <Path
            testID="chart-bar"
            d={barPath(box, radii)}
            fill={colorOf(point, color)}
            stroke={outlineColor}
          />
        )}
        {formatLabel &&
          renderLabel({ point, text: formatLabel(point), x: middle, y: top - rivuzeSpacing.tiny })}
      </G>
    );
  });
}

/** Stacks each series on the earlier ones. Draw each of the results with a `ChartBars`. */
export function stackBars<Point extends ChartPoint>(
  series: readonly (readonly Point[])[],
): (Point & Bar)[][] {
  const heights = new Map<number, number>();

  return series.map((points) =>
    points.map((point) => {
      const base = heights.get(point.x) ?? 0;
      if (hasValue(point)) heights.set(point.x, base + point.y);
      return { ...point, base };
    }),
  );
}
