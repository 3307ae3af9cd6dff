import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { boundsOf, ChartBars, RivuzeChartFrame, VerticalAxis } from '#ui/charts';
import { formatDurationShort, formatFigure } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivityIntensityGraphEmptyWrapper } from './ActivityIntensityGraphEmptyWrapper';
import type { IntensityEntry, IntensityGraphProps } from './intensityGraphProps';
import { BAR_CORNER_RADIUS, getIntensityName, INTENSITY_COLORS } from './levels';

const HEIGHT = 128;
const PADDING = { top: rivuzeSpacing.medium, bottom: 1 };

const describe = ({ intensity, score }: IntensityEntry) =>
  activityLocalization.getString('activity_intensity_graph_bar_accessibility_label', {
    name: getIntensityName(intensity),
    count: score ?? 0,
  });

/** Formats a duration. From a minute on it has no seconds, as the column is narrow. */
const formatTime = (time: number) =>
  formatDurationShort(time < ONE_MINUTE_MS ? time : time - (time % ONE_MINUTE_MS));

/** The rounded corners of a bar. Lost points hang below the axis. */
const cornersOf = ({ y }: { y: number }) =>
  y < 0 ? { top: 0, bottom: BAR_CORNER_RADIUS } : { top: BAR_CORNER_RADIUS, bottom: 0 };

/**
 * Draws a bar of points for each intensity level that the person can have. It has its own margins.
 */
export function ActivityIntensityGraph(props: IntensityGraphProps) {
  const { intense, moderate, light, sedentary } = props.data;
  const bars = [intense, moderate, light, sedentary]
    .flatMap((entry) => interimExtractFeatureAttributeValueOrNull(entry) ?? [])
    .map((entry, x) => ({ ...entry, x, y: entry.score ?? 0 }));
  // Over longer periods the times are averages, which would mislead under totals of points.
  const showsTimes = props.timeGranularity === 'D';

  return (
    <ActivityIntensityGraphEmptyWrapper isNullState={props.nullDataCase}>
      <View testID="activity_intensity_graph" style={styles.graph}>
        <RivuzeChartFrame
          height={HEIGHT}
          padding={PADDING}
          domain={{ x: [-0.5, bars.length - 0.5], y: boundsOf([0, 1, ...bars.map(({ y }) => y)]) }}
          accessibilityLabel={bars.map(describe).join(', ')}
        >
          <ChartBars
            data={bars}
            color={({ intensity }) => INTENSITY_COLORS[intensity]}
            cornerRadius={cornersOf}
            formatLabel={({ y }) => formatFigure(y)}
          />
          <VerticalAxis tickValues={[0]} tickFormat={() => ''} noGridAt="none" />
        </RivuzeChartFrame>
        <View style={styles.captions}>
          {bars.map(({ intensity, amount }) => (
            <View key={intensity} style={styles.caption}>
              <RivuzeText style={styles.name}>{getIntensityName(intensity)}</RivuzeText>
              {showsTimes && !!amount && (
                <RivuzeText style={styles.time}>{formatTime(amount)}</RivuzeText>
              )}
            </View>
          ))}
        </View>
      </View>
    </ActivityIntensityGraphEmptyWrapper>
  );
}

const styles = StyleSheet.create({
  graph: { marginHorizontal: rivuzeSpacing.outsideGutter, marginBottom: rivuzeSpacing.base },
  captions: { flexDirection: 'row', paddingTop: rivuzeSpacing.small },
  caption: { flex: 1, alignItems: 'center' },
  name: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  time: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
