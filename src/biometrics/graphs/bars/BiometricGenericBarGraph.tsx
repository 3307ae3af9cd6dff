import { View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import {
  chooseRoundInterval,
  createVerticalAxisWithInfo,
  getSpacedVerticalTickValuesForDataRange,
  RivuzeChartFrame,
  VerticalAxis,
} from '#ui/charts';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

import { BOTTOM_INSET, graphContainerStyle } from '../drawing/measures';
import { valuesOf } from '../drawing/valuesOf';
import {
  type AxisDomain,
  BarsAxis,
  describeBars,
  type GenericBarGraphProps,
  GenericBars,
  getChartHeight,
} from './GenericBars';
import { getYInterval } from './ticks';

interface BiometricGenericBarGraphProps extends GenericBarGraphProps {
  graphDomain: { xAxis: AxisDomain };
  /** Labels under the bars, in place of their numbers. */
  xAxisLabels?: readonly string[];
}

const LABEL_TO_AXIS_WIDTH = 5;
const TOP_INSET = 30;
const X_INSET = 30;

/** The part of the window's width that the axis, the insets and the gaps take. */
const NOT_FOR_BARS = 160;

const fontFamily = fontsV2.orlen.regular;

/**
 * Numbered bars, such as the scores of the last workouts. The axis has steps of at least 20, 50 or
 * 100.
 */
export function BiometricGenericBarGraph(props: BiometricGenericBarGraphProps) {
  const { lower, upper } = props.graphDomain.xAxis;
  const window = useSafeWindowDimensions();
  const data = props.data ?? [];
  const xValues = data.map(({ x }) => x);
  const { xAxisLabels = xValues.map(String) } = props;

  const values = valuesOf(data);
  const interval = chooseRoundInterval(Math.max(0, ...values), getYInterval(data));
  const ticks = getSpacedVerticalTickValuesForDataRange(values, interval);
  const { recommendedLeftWidth, recommendedRightWidth } = createVerticalAxisWithInfo(ticks, 'raw');
  const barWidth = (window.width - NOT_FOR_BARS) / Math.max(1, upper);

  return (
    <View testID={props.testID} style={graphContainerStyle}>
      <RivuzeChartFrame
        accessibilityLabel={describeBars(
          props,
          (x) => xAxisLabels[xValues.indexOf(x)] ?? String(x),
        )}
        height={getChartHeight(props.chartHeight)}
        width={props.chartWidth ?? window.width}
        padding={{
          top: TOP_INSET,
          right: recommendedRightWidth,
          bottom: BOTTOM_INSET,
          left: recommendedLeftWidth,
        }}
        domain={{ x: [lower, upper] }}
        // Two or three bars are so wide that they would reach over the axis.
        domainPadding={Math.max(X_INSET, barWidth / 2)}
        ignoresTouches
      >
        <BarsAxis labels={xAxisLabels} tickValues={xValues} fontFamily={fontFamily} />
        <VerticalAxis
          tickValues={ticks}
          labelToAxisWidth={LABEL_TO_AXIS_WIDTH}
          labelStyle={{ fontFamily }}
          grid={{ stroke: rivuzeColorsV2.core200 }}
          noGridAt="zero"
        />
        <GenericBars {...props} barWidth={barWidth} />
      </RivuzeChartFrame>
    </View>
  );
}
