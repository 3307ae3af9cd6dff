import { G, Line, type LineProps } from 'react-native-svg';

import { formatFigureShort } from '#ui/numbers';
import { rivuzeColorsV2 } from '#ui/tokens';

import { APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL } from '../axes/labelWidths';
import { boundsOf, clamp } from '../frame/bounds';
import { useChart, useChartExtent } from '../frame/chartContext';
import { ChartLabel, type ChartLabelStyle } from './ChartLabel';

export type TickFormat = (value: number) => string;

export interface VerticalAxisProps {
  tickValues: readonly number[];
  tickFormat?: TickFormat | undefined;
  side?: 'left' | 'right';
  /** The distance between the labels and the plot. */
  labelToAxisWidth?: number;
  labelStyle?: ChartLabelStyle;
  /** The style of the lines across the plot. By default, they are thin and gray. */
  grid?: Pick<
    LineProps,
    'stroke' | 'strokeWidth' | 'strokeOpacity' | 'strokeDasharray' | 'strokeLinecap'
  >;
  /** The tick without a line, because the horizontal axis is there. */
  noGridAt?: 'lowest' | 'zero' | 'none';
}

export const formatPlainTick: TickFormat = (value) => formatFigureShort(value, 2);

/** Labels beside the plot, with a line across it for each. With a single tick, it marks a value. */
export function VerticalAxis({
  tickValues,
  tickFormat = formatPlainTick,
  side = 'left',
  labelToAxisWidth = APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL,
  labelStyle,
  grid,
  noGridAt = 'lowest',
}: VerticalAxisProps) {
  useChartExtent({ y: tickValues });
  const { y, plot, domain } = useChart();

  const bareTick = { lowest: boundsOf(tickValues)?.[0], zero: 0, none: undefined }[noGridAt];
  const shown = tickValues.filter((value) => clamp(value, domain.y) === value);

  return shown.map((value, index) => (
    <G key={index}>
      {value !== bareTick && (
        <Line
          x1={plot.left}
          x2={plot.right}
          y1={y(value)}
          y2={y(value)}
          stroke={rivuzeColorsV2.core400}
          {...grid}
        />
      )}
      <ChartLabel
        x={side === 'left' ? plot.left - labelToAxisWidth : plot.right + labelToAxisWidth}
        y={y(value)}
        anchor={side === 'left' ? 'end' : 'start'}
        text={tickFormat(value)}
        style={labelStyle}
      />
    </G>
  ));
}
