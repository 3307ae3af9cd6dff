/*
 * Draws a pie in the middle of the frame's plot. d3's `pie` turns the values into angles, and
 * `arc` turns each pair of angles into a path around the origin, which the group moves to the
 * plot's center.
 */
import { arc, pie } from 'd3-shape';
import { G, Path } from 'react-native-svg';

import { isFigure } from '#ui/numbers';

import { useChart } from '../frame/chartContext';

interface Slice {
  value: number;
  color: string;
}

/** A pie chart that fills the plot, with slices clockwise from the top. */
export function ChartPie({ data }: { data: readonly Slice[] }) {
  const { top, right, bottom, left } = useChart().plot;
  const outerRadius = Math.min(right - left, bottom - top) / 2;
  // Without `sort(null)`, d3 would give the largest value the first angle. Values 1 and 3 take a
  // quarter and three quarters of the circle.
  const slices = pie<Slice>()
    .sort(null)
    .value(({ value }) => value)(data.filter(({ value }) => isFigure(value) && value > 0));

  return (
    <G transform={`translate(${(left + right) / 2} ${(top + bottom) / 2})`}>
      {slices.map((slice) => (
        <Path
          key={slice.index}
          testID="chart-slice"
          d={arc()({ ...slice, innerRadius: 0, outerRadius }) ?? ''}
          fill={slice.data.color}
        />
      ))}
    </G>
  );
}
