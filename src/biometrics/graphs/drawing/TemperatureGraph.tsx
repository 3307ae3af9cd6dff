import { memo } from 'react';
import { View } from 'react-native';

import type { TemperatureGraphProps } from '#biometrics/graph-data';
import {
  createTimeAxisInfo,
  createVerticalAxisWithInfo,
  nameTime,
  RivuzeChartFrame,
} from '#ui/charts';
import { formatFigureShort } from '#ui/numbers';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { describeValues } from './describeValues';
import {
  BOTTOM_INSET,
  getTopInset,
  graphContainerStyle,
  PERIOD_GRAPH_HEIGHT,
  X_INSET,
} from './measures';
import { ReadingsLine } from './ReadingsLine';
import { renderGraphTitle } from './renderGraphTitle';
import { valuesOf } from './valuesOf';

const USUAL_RANGE = { base: 0, deviation: 4 };

/** Readings around a base that stays in the middle. The axis grows to hold them all. */
export const TemperatureGraph = memo(function TemperatureGraph(props: TemperatureGraphProps) {
  const { title, timeWindow, monthBreakdown, dayBreakdown } = props;
  const { base, deviation } = props.defaultAxisRange ?? USUAL_RANGE;
  const values = valuesOf(props.data);
  const reach = Math.max(deviation, ...values.map((value) => Math.ceil(Math.abs(value - base))));

  function formatDegrees(degrees: number) {
    const sign = base === 0 && degrees > 0 ? '+' : '';
    return getString('degrees', { value: sign + formatFigureShort(degrees, 1) });
  }

  const timeAxis = createTimeAxisInfo(timeWindow, monthBreakdown, dayBreakdown);
  const verticalAxis = createVerticalAxisWithInfo([base - reach, base, base + reach], 'raw', {
    tickFormat: formatDegrees,
    baseHorizontalMargin: rivuzeSpacing.outsideGutter,
  });

  return (
    <View testID={props.testID} style={[graphContainerStyle, props.style]}>
      {renderGraphTitle(title)}
      <RivuzeChartFrame
        accessibilityLabel={describeValues(props.data ?? [], {
          title,
          speak: formatDegrees,
          nameTime: (x) => nameTime(x, timeWindow, monthBreakdown, dayBreakdown),
        })}
        height={PERIOD_GRAPH_HEIGHT}
        padding={{
          top: getTopInset({ hasLegend: false, title }),
          right: verticalAxis.recommendedRightWidth,
          bottom: BOTTOM_INSET,
          left: verticalAxis.recommendedLeftWidth,
        }}
        domain={{ x: [timeAxis.min, timeAxis.max], y: [base - reach, base + reach] }}
        domainPadding={X_INSET}
        ignoresTouches
      >
        {timeAxis.axis}
        {verticalAxis.axisComponent}
        <ReadingsLine
          data={props.data ?? []}
          dataColor={props.dataColor}
          pointDataColor={props.pointDataColor}
        />
      </RivuzeChartFrame>
    </View>
  );
});
