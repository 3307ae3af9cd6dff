import { curveLinear, curveMonotoneX, line } from 'd3-shape';
import { Path } from 'react-native-svg';

import { useChart, useChartExtent } from '../frame/chartContext';
import { type ChartPoint, hasValue } from './ChartPoint';

interface ChartLineProps {
  data: readonly ChartPoint[];
  /** The line's color, or a gradient among the frame's children: "url(#id)". */
  color: string;
  width?: number;
  /** Whether to draw a curve. It never goes beyond its points. */
  smooth?: boolean;
}

/** A line that is interrupted at points without a value. A point between two gaps is a dot. */
export function ChartLine({ data, color, width = 2, smooth = false }: ChartLineProps) {
  useChartExtent({ x: data.map((point) => point.x), y: data.map((point) => point.y) });
  const { x, y } = useChart();

  const path = line<ChartPoint>()
    .defined(hasValue)
    .x((point) => x(point.x))
    .y((point) => y(point.y ?? 0))
    .curve(smooth ? curveMonotoneX : curveLinear)(data);
  if (!path) return null;

  return (
    <Path
      testID="chart-line"
      d={path}
      fill="none"
      stroke={color}
      strokeWidth={width}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
}
