import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ActivityWorkoutSession } from '#activity/data';
import { renderBiometricLine, renderHighlightPoint } from '#biometrics/graphs';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { useSafeWindowDimensions } from '#ui/base';
import {
  createCustomTimeSpanAxisWithInfo,
  createVerticalAxisWithInfo,
  getSpacedVerticalTickValuesForDataRange,
  RivuzeChartFrame,
} from '#ui/charts';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { Pauses } from './Pauses';
import { ZONE_COLOR, ZoneColors } from './ZoneColors';

const { getString } = liveWorkoutLocalization;

type HeartRates = ActivityWorkoutSession['heartRateGraphData'];

export interface ActivitySessionDetailsHeartRateChartProps {
  /** The heart rates. Null if there are none, and undefined while that isn't known. */
  heartRateGraphData: HeartRates | undefined;
  /** The person's year of birth, which decides on the zones. */
  birthYear?: number;
  isTitleHidden?: boolean;
}

const HEIGHT = 240;
/** The space for the legend, and for the highest point's label if it touches the top. */
const TOP = 72;
const BOTTOM = 32;
const TICK_INTERVAL = 10;

function Lines({ data, birthYear }: { data: NonNullable<HeartRates>; birthYear?: number }) {
  const { width } = useSafeWindowDimensions();
  const { graphData, maxDataPoint, convertedPauseTimes, convertedTotalTime } = data;
  const { lower, upper } = graphData.domain.yAxis;
  const ticks = getSpacedVerticalTickValuesForDataRange([lower, upper], TICK_INTERVAL, false);
  const span = [0, Math.max(convertedTotalTime, graphData.domain.xAxis.upper)];
  const timeAxis = createCustomTimeSpanAxisWithInfo({ type: 'oneSecond', oneSecond: span });
  const verticalAxis = createVerticalAxisWithInfo(ticks, 'raw', {
    baseHorizontalMargin: rivuzeSpacing.outsideGutter,
  });

  return (
    <RivuzeChartFrame
      height={HEIGHT}
      padding={{
        top: TOP,
        right: rivuzeSpacing.outsideGutter,
        bottom: BOTTOM,
        left: verticalAxis.recommendedLeftWidth,
      }}
      domain={{ x: [timeAxis.min, timeAxis.max], y: [ticks[0], ticks[2]] }}
      ignoresTouches
      accessibilityLabel={getString('activity_details_heart_rate_chart_accessibility_label', {
        bpm: maxDataPoint?.y ?? upper,
      })}
    >
      <Pauses pauses={convertedPauseTimes ?? []} />
      {birthYear !== undefined && (
        <ZoneColors birthYear={birthYear} heartRates={graphData.domain.yAxis} />
      )}
      {timeAxis.axis}
      {verticalAxis.axisComponent}
      {graphData.lineSegments.map(({ dataPoints }) =>
        renderBiometricLine({
          dataPoints,
          color: birthYear === undefined ? subjectColors.heart : ZONE_COLOR,
        }),
      )}
      {renderHighlightPoint(width, maxDataPoint, ['ShowHighlightPointLabel'], graphData)}
    </RivuzeChartFrame>
  );
}

/** A chart of the heart rate during a workout, with its pauses and its highest point. */
export const ActivitySessionDetailsHeartRateChart = memo(
  function ActivitySessionDetailsHeartRateChart(props: ActivitySessionDetailsHeartRateChartProps) {
    const { heartRateGraphData: data, birthYear, isTitleHidden = false } = props;

    return (
      <View testID="activity-session-heart-rate-chart" style={styles.chart}>
        {!isTitleHidden && (
          <RivuzeText role="heading" aria-level={2} style={styles.title}>
            {getString('activity_details_heart_rate_chart_title')}
          </RivuzeText>
        )}
        {data === undefined && (
          <View style={styles.inset}>
            <RivuzeFixedSkeletonLoading loading width="100%" height={HEIGHT} />
          </View>
        )}
        {data === null && (
          <RivuzeText style={[styles.inset, styles.empty]}>
            {getString('activity_details_heart_rate_chart_empty')}
          </RivuzeText>
        )}
        {data && <Lines data={data} birthYear={birthYear} />}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  chart: { paddingBottom: rivuzeSpacing.medium },
  title: {
    ...rivuzeFontsV2.capsMedium,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.small,
    color: rivuzeColorsV2.brand700,
  },
  inset: { marginHorizontal: rivuzeSpacing.outsideGutter },
  empty: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700 },
});
