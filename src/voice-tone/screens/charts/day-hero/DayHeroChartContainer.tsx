import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';

import { HorizontalAxis, RivuzeChartFrame, useChart } from '#ui/charts';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import {
  getPEBinEmoji,
  getPEBinName,
  nonNeutralPEBins,
  type VbmSession,
} from '../../../data/records';
import { vbmL10n } from '../../../strings';
import {
  type DayHeroChartTimeConfig,
  getDayHeroChartSegmentBars,
  getDayHeroChartTimeConfig,
  type SegmentBar,
  type Speech,
} from './segmentBars';

const DAY_HERO_CHART_CONTAINER_TEST_ID = 'toneDayHeroChartContainer';

const EMOJI_SIZE = 16;
const LANE_HEIGHT = 24;
const LANE_GAP = 4;
const TIMES_HEIGHT = 24;
/** The lanes of the chart, in the same order as the day's bars on this page. */
const LANES = nonNeutralPEBins.toReversed();
const PLOT_HEIGHT = LANE_HEIGHT * LANES.length;
const PADDING = {
  left: rivuzeSpacing.medium + EMOJI_SIZE + rivuzeSpacing.small,
  right: rivuzeSpacing.medium,
  bottom: TIMES_HEIGHT,
};
const HOURS_PER_TICK = 3;

/** Shows when each emotion was heard during the day. */
export function DayHeroChartContainer({ sessions }: { sessions: readonly VbmSession[] }) {
  return (
    <View testID={DAY_HERO_CHART_CONTAINER_TEST_ID} style={styles.container}>
      <RivuzeText role="heading" style={styles.title}>
        {vbmL10n.getString('day_hero_chart_title')}
      </RivuzeText>
      <DayHeroChart sessions={sessions} />
    </View>
  );
}

/** A chart with a lane for each emotion, and a stroke wherever it was heard. */
function DayHeroChart({ sessions }: { sessions: readonly VbmSession[] }) {
  const speech = useMemo(
    () => sessions.flatMap<Speech>((session) => session.segments ?? [session]),
    [sessions],
  );
  const config = getDayHeroChartTimeConfig(speech);
  const { hourStart, hourEnd, tickMarks } = config;
  const heard = LANES.filter((bin) => speech.some(({ peBin }) => peBin === bin));

  return (
    <View>
      <RivuzeChartFrame
        height={PLOT_HEIGHT + TIMES_HEIGHT}
        padding={PADDING}
        domain={{ x: [hourStart, hourEnd] }}
        accessibilityLabel={
          heard.map(getPEBinName).join(', ') ||
          vbmL10n.getString('emotion_histogram_placeholder_a11y_label')
        }
        ignoresTouches
      >
        <HorizontalAxis
          tickValues={tickMarks.map((_, tick) => hourStart + tick * HOURS_PER_TICK)}
          labels={tickMarks}
          fixLabelOverlap={false}
        />
        <SegmentBars speech={speech} config={config} />
      </RivuzeChartFrame>
      <View style={styles.emojis}>
        {LANES.map((bin) => {
          const Emoji = getPEBinEmoji(bin);
          return Emoji && <Emoji key={bin} width={EMOJI_SIZE} height={EMOJI_SIZE} />;
        })}
      </View>
    </View>
  );
}

/** Draws all bars as a single shape, because a day may have thousands of them. */
const drawBars = (bars: readonly SegmentBar[], left: number, top: number) =>
  bars
    .map(
      ({ xPos, width }) => `M${left + xPos} ${top}h${width}v${LANE_HEIGHT - LANE_GAP}h${-width}z`,
    )
    .join('');

interface SegmentBarsProps {
  speech: readonly Speech[];
  config: DayHeroChartTimeConfig;
}

function SegmentBars({ speech, config }: SegmentBarsProps) {
  const { plot } = useChart();
  const plotWidth = plot.right - plot.left;
  const bars = useMemo(
    () => getDayHeroChartSegmentBars(speech, config, plotWidth),
    [speech, config, plotWidth],
  );

  return LANES.map((bin, lane) => {
    const ofBin = bars.get(bin);
    if (!ofBin) return null;
    const top = plot.top + lane * LANE_HEIGHT + LANE_GAP / 2;
    return <Path key={bin} d={drawBars(ofBin, plot.left, top)} fill={ofBin[0]?.color} />;
  });
}

const styles = StyleSheet.create({
  container: { paddingVertical: rivuzeSpacing.medium },
  emojis: {
    position: 'absolute',
    top: 0,
    left: rivuzeSpacing.medium,
    justifyContent: 'space-around',
    height: PLOT_HEIGHT,
  },
  title: {
    ...rivuzeFontsV2.capsMedium,
    marginHorizontal: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
});
