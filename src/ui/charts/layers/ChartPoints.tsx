/*
 * Marks each point that has a value with a dot or a ring, placed by the scales of the frame to
 * which the layer reports its data.
 */
import { Circle } from 'react-native-svg';

import { rivuzeColorsV2 } from '#ui/tokens';

import { useChart, useChartExtent } from '../frame/chartContext';
import { type ChartPoint, colorOf, hasValue, type PointColor } from './ChartPoint';

interface ChartPointsProps<Point> {
  data: readonly Point[];
  color: PointColor<Point>;
  radius?: number;
  /** Whether to draw rings instead of dots. */
  hollow?: boolean;
}

export function ChartPoints<Point extends ChartPoint>({
  data,
  color,
  radius = 3,
  hollow = false,
}: ChartPointsProps<Point>) {
  // The extent comes from the unfiltered data, so the x of a point is reported even if its y is
  // null.
  useChartExtent({ x: data.map((point) => point.x), y: data.map((point) => point.y) });
  const { x, y } = useChart();

  return data.filter(hasValue).map((point, index) => {
    // A ring is filled with the background color rather than left empty, so that it covers a line
    // drawn before it.
    const ink = colorOf(point, color);
    return (
      <Circle
        key={index}
        testID="chart-point"
        cx={x(point.x)}
        cy={y(point.y)}
        r={radius}
        {...(hollow
          ? { fill: rivuzeColorsV2.primaryBackground, stroke: ink, strokeWidth: 2 }
          : { fill: ink })}
      />
    );
  });
}
