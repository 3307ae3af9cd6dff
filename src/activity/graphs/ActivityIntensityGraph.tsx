import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { ChartBars, RivuzeChartFrame } from '#ui/charts';
import { formatDurationShort, formatFigure } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivityIntensityGraphEmptyWrapper } from './ActivityIntensityGraphEmptyWrapper';
import type { IntensityEntry, IntensityGraphProps } from './intensityGraphProps';
import { BAR_CORNER_RADIUS, getIntensityName, INTENSITY_COLORS } from './levels';

const HEIGHT = 128;
const ROOM_FOR_LABELS = { top: rivuzeSpacing.medium };

const describe = ({ intensity, score }: IntensityEntry) =>
  activityLocalization.getString('activity_intensity_graph_bar_accessibility_label', {
    name: getIntensityName(intensity),
    count: score ?? 0,
  });

/** A bar of points for each level that the person can have. It brings its own gutters. */
export function ActivityIntensityGraph(props: IntensityGraphProps) {
  const { intense, moderate, light, sedentary } = props.data;
  const bars = [intense, moderate, light, sedentary]
    .flatMap((entry) => interimExtractFeatureAttributeValueOrNull(entry) ?? [])
    .map((entry, x) => ({ ...entry, x, y: Math.abs(entry.score ?? 0) }));
  // Over longer periods the times are averages, which would mislead under totals of points.
  const showsTimes = props.timeGranularity === 'D';

  return (
    <ActivityIntensityGraphEmptyWrapper isNullState={props.nullDataCase}>
      <View testID="activity_intensity_graph" style={styles.graph}>
        <RivuzeChartFrame
          height={HEIGHT}
          padding={ROOM_FOR_LABELS}
          domain={{ x: [-0.5, bars.length - 0.5], y: [0, Math.max(1, ...bars.map(({ y }) => y))] }}
          accessibilityLabel={bars.map(describe).join(', ')}
        >
          <ChartBars
            data={bars}
            color={({ intensity }) => INTENSITY_COLORS[intensity]}
            cornerRadius={() => ({ top: BAR_CORNER_RADIUS, bottom: 0 })}
            formatLabel={({ score }) => formatFigure(score ?? 0)}
          />
        </RivuzeChartFrame>
        <View style={styles.captions}>
          {bars.map(({ intensity, amount }) => (
            <View key={intensity} style={styles.caption}>
              <RivuzeText style={styles.name}>{getIntensityName(intensity)}</RivuzeText>
              {showsTimes && !!amount && (
                <RivuzeText style={styles.time}>{formatDurationShort(amount)}</RivuzeText>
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
  captions: {
    flexDirection: 'row',
    paddingTop: rivuzeSpacing.small,
    borderTopWidth: 1,
    borderTopColor: rivuzeColorsV2.core400,
  },
  caption: { flex: 1, alignItems: 'center' },
  name: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
  time: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core700 },
});
