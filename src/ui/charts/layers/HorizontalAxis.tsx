import { G, Line } from 'react-native-svg';

import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { Bounds } from '../frame/bounds';
import { useChart, useChartExtent } from '../frame/chartContext';
import { ChartLabel, type ChartLabelStyle, graphLabelStyle } from './ChartLabel';
import { fitLabels } from './fitLabels';

interface HorizontalAxisProps {
  labels: readonly string[];
  /** The x of each label. By default, labels are at 1, 2, 3… */
  tickValues?: readonly number[];
  /** The range of the axis, if it's larger than that of its ticks. */
  domain?: Bounds;
  /** The length of the tick marks. */
  tickSize?: number;
  hasLine?: boolean;
  /** The distance between a tick mark and its label. */
  labelPadding?: number;
  labelStyle?: ChartLabelStyle;
  /** The tick with a bold label, such as today's. */
  emphasizedTick?: number | undefined;
  fixLabelOverlap?: boolean;
}

/** An axis at the bottom of the plot, on which bars stand. */
export function HorizontalAxis({
  labels,
  tickValues = labels.map((_, index) => index + 1),
  domain,
  tickSize = 0,
  hasLine = true,
  labelPadding = tickSize > 0 ? rivuzeSpacing.tiny : rivuzeSpacing.small,
  labelStyle,
  emphasizedTick,
  fixLabelOverlap = true,
}: HorizontalAxisProps) {
  useChartExtent({ x: domain ?? tickValues });
  const { x, plot } = useChart();

  const y = plot.bottom;
  const ticks = tickValues.map((value, index) => ({
    value,
    x: x(value),
    text: labels[index] ?? '',
  }));
  const wantedSize = labelStyle?.fontSize ?? graphLabelStyle.fontSize;
  const { fontSize, every } = fitLabels(fixLabelOverlap ? ticks : [], wantedSize);
  const style = { ...labelStyle, fontSize };
  const stroke = rivuzeColorsV2.core400;

  return (
    <G>
      {hasLine && <Line x1={plot.left} x2={plot.right} y1={y} y2={y} stroke={stroke} />}
      {ticks.map((tick, index) => (
        <G key={index}>
          {tickSize > 0 && (
            <Line x1={tick.x} x2={tick.x} y1={y} y2={y + tickSize} stroke={stroke} />
          )}
          {index % every === 0 && (
            <ChartLabel
              x={tick.x}
              y={y + tickSize + labelPadding}
              verticalAnchor="top"
              text={tick.text}
              style={
                tick.value === emphasizedTick
                  ? { ...style, fontFamily: fontsV2.orlenMono.bold }
                  : style
              }
            />
          )}
        </G>
      ))}
    </G>
  );
}
