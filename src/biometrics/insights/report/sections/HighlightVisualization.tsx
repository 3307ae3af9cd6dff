import { G, Rect, Text, TSpan } from 'react-native-svg';

import { type GenericBarLabelProps, RivuzeGenericBarGraph } from '#biometrics/graphs';
import {
  preStyleSheetFontStylesV2 as fonts,
  rivuzeColorsV2 as colors,
  rivuzeSpacing,
} from '#ui/tokens';

import { UNIT_LABELS } from '../records/readers';
import type { HighlightProps } from '../records/sectionProps';
import { HIGHLIGHT_COLOR } from './sectionStyles';

// Estimated widths for the label's box. The text itself is centered.
const DIGIT_WIDTH = 11;
const UNIT_LETTER_WIDTH = 6;

function BarGraphLabel({ point, text, x, y }: GenericBarLabelProps) {
  if (typeof point.y !== 'number') return null;

  const value = String(point.y);
  const unit = text.slice(value.length);
  const { tiny } = rivuzeSpacing;
  const width = DIGIT_WIDTH * value.length + UNIT_LETTER_WIDTH * unit.length + 2 * tiny;
  const height = fonts.numberSmall.fontSize + 2 * tiny;

  return (
    <G>
      <Rect
        x={x - width / 2}
        y={y + tiny - height}
        width={width}
        height={height}
        rx={tiny}
        fill={colors.core200}
      />
      <Text
        x={x}
        textAnchor="middle"
        y={y - 1}
        fill={colors.coreDark}
        fontFamily={fonts.numberBase.fontFamily}
        fontSize={fonts.numberBase.fontSize}
      >
        {value}
        <TSpan
          fill={colors.core800}
          fontFamily={fonts.unitSmall.fontFamily}
          fontSize={fonts.unitSmall.fontSize}
        >
          {unit}
        </TSpan>
      </Text>
    </G>
  );
}

export function HighlightVisualization({
  domain,
  yAxis,
  showUnitForAllTicks,
  ...props
}: HighlightProps) {
  const { unitLabel: unit, upper } = yAxis;
  const isPercentage = unit === UNIT_LABELS.PERCENTAGE;

  function formatTick(tick: number) {
    if (showUnitForAllTicks && isPercentage) return `${tick}${unit}`;
    return `${tick}\n${showUnitForAllTicks || tick === upper ? unit : ''}`;
  }

  return (
    <RivuzeGenericBarGraph
      testID={`highlightVisualizationChartTestId-${domain}`}
      data={props.dataPoints}
      dataColor={domain === 'Sleep' ? colors.space400 : colors.brand650}
      graphDomain={{ xAxis: { lower: 1, upper: 2, interval: 1 }, yAxis }}
      xAxisLabels={props.xAxisLabels}
      tickLabelFormatter={formatTick}
      barLabelFormatter={({ y }) => `${y}${isPercentage ? '' : ' '}${unit}`.trimEnd()}
      barLabels={BarGraphLabel}
      targetLine={{ value: props.target, color: HIGHLIGHT_COLOR, gridStyle: 'solid-line' }}
      cornerRadius={rivuzeSpacing.tiny}
      barRatio={1.3}
      domainPadding={100}
      additionalTopPadding={15}
      baseHorizontalMargin={rivuzeSpacing.medium}
    />
  );
}
