import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import {
  APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL,
  ChartTitle,
  createVerticalAxisWithInfo,
  renderLegendForTargetLine,
  renderTargetLine,
  RivuzeChartFrame,
  TARGET_AND_AXIS_LABEL_CHARACTER_WIDTH_DIFF,
  type TargetLine,
} from '#ui/charts';
import { fontsV2 } from '#ui/tokens';

import { BOTTOM_INSET, getTopInset, graphContainerStyle, LEGEND_HEIGHT } from '../drawing/measures';
import {
  type AxisDomain,
  BarsAxis,
  describeBars,
  type GenericBarGraphProps,
  GenericBars,
  getChartHeight,
} from './GenericBars';
import { getTickValues } from './ticks';

interface RivuzeGenericBarGraphProps extends GenericBarGraphProps {
  graphDomain: { xAxis: AxisDomain; yAxis: AxisDomain };
  /** Labels under the bars at 1, 2, 3… */
  xAxisLabels?: readonly string[];
  /** A label may have several lines. */
  tickLabelFormatter?: (tick: number) => string;
  /** A bar's width, as a share of the width that it would have with two more bars in the plot. */
  barRatio?: number;
  /**
   * The space before the first bar's middle and after the last one's, as far as the bars stay
   * apart.
   */
  domainPadding?: number;
  baseHorizontalMargin?: number;
  additionalTopPadding?: number;
  targetLine?: TargetLine;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

const LABEL_TO_AXIS_WIDTH = 12;
const TARGET_LABEL_CHARACTERS = 3;
const WIDEST_SHARE_OF_A_PLACE = 0.9;

/** The right inset mirrors the left one. This is the extra room that the target's label needs. */
function getRoomForTarget(axisCharacters: number) {
  return (
    Math.min(TARGET_LABEL_CHARACTERS, axisCharacters) * TARGET_AND_AXIS_LABEL_CHARACTER_WIDTH_DIFF +
    (TARGET_LABEL_CHARACTERS - axisCharacters) * APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL
  );
}

function measureBars(plotWidth: number, props: RivuzeGenericBarGraphProps) {
  const { barRatio = 0.5, domainPadding = 20 } = props;
  const { lower, upper } = props.graphDomain.xAxis;
  const count = Math.max(1, upper - lower + 1);
  const place = plotWidth / count;
  const barWidth = Math.min((barRatio * plotWidth) / (count + 2), place * WIDEST_SHARE_OF_A_PLACE);
  return { barWidth, xInset: Math.max(barWidth / 2, Math.min(domainPadding, place / 2)) };
}

/** Named bars over a given domain, with a target line: for example, this week beside the last. */
export function RivuzeGenericBarGraph(props: RivuzeGenericBarGraphProps) {
  const { title, targetLine, xAxisLabels = [], additionalTopPadding = 0 } = props;
  const { xAxis, yAxis } = props.graphDomain;
  const window = useSafeWindowDimensions();

  const verticalAxis = createVerticalAxisWithInfo(getTickValues(yAxis), 'raw', {
    tickFormat: props.tickLabelFormatter,
    baseHorizontalMargin: props.baseHorizontalMargin,
    labelToAxisWidth: LABEL_TO_AXIS_WIDTH,
  });
  const hasTarget = Boolean(targetLine?.value);
  const hasLegend = Boolean(targetLine?.legendName);

  const left = verticalAxis.recommendedLeftWidth;
  const right = hasTarget ? left : verticalAxis.recommendedRightWidth;
  const top = getTopInset({ hasLegend, title }) + (hasLegend ? 0 : additionalTopPadding);
  const width =
    props.chartWidth ??
    window.width - (hasTarget ? getRoomForTarget(verticalAxis.maxCharactersCount) : 0);
  const { barWidth, xInset } = measureBars(width - left - right, props);

  return (
    <View testID={props.testID} style={[styles.container, props.style]}>
      <ChartTitle title={title} capitals="eachWord" />
      <RivuzeChartFrame
        accessibilityLabel={describeBars(props, (x) => xAxisLabels[x - 1] ?? String(x))}
        height={getChartHeight(props.chartHeight) + (hasLegend ? LEGEND_HEIGHT : 0)}
        width={width}
        padding={{ top, right, bottom: BOTTOM_INSET, left }}
        domain={{ x: [xAxis.lower, xAxis.upper], y: [yAxis.lower, yAxis.upper] }}
        domainPadding={xInset}
        ignoresTouches
      >
        {renderLegendForTargetLine(targetLine)}
        <BarsAxis labels={xAxisLabels} fontFamily={fontsV2.orlenMono.regular} />
        {verticalAxis.axisComponent}
        {renderTargetLine(targetLine)}
        <GenericBars {...props} barWidth={barWidth} />
      </RivuzeChartFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  // Beside long labels the frame's empty right edge lies outside the window.
  container: { ...graphContainerStyle, overflow: 'hidden' },
});
