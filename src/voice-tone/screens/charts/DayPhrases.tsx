import { StyleSheet, View } from 'react-native';
import { G, Rect } from 'react-native-svg';

import type { TimeWindow } from '#platform/relative-time';
import { createLinearScale } from '#platform/utilities';
import { fingerX, useSafeWindowDimensions } from '#ui/base';
import { HorizontalAxis, RivuzeChartFrame, useChart } from '#ui/charts';
import { rivuzeSpacing } from '#ui/tokens';

import type { Phrase } from '../../data/records';
import { vbmL10n } from '../../strings';
import type { EmotionType } from './PETabs';
import { barHeight, CHART_HEIGHT_PX, TIMES_HEIGHT } from './phrases/measures';
import { endOf } from './phrases/phrases';

const TICKS = [
  [0, '12a'],
  [6, '6a'],
  [12, '12p'],
  [18, '6p'],
] as const;
const END = '12a';
const THINNEST_BAR = 4;

interface DayPhrasesProps {
  phrases: readonly Phrase[];
  selectedPETab: EmotionType;
  day: TimeWindow;
  /** Called when somebody touches the chart. */
  onPressTime: (timeMillis: number) => void;
}

/** A chart of the whole day, with a bar for each conversation. */
export function DayPhrases({ phrases, selectedPETab, day, onPressTime }: DayPhrasesProps) {
  const { width } = useSafeWindowDimensions();
  const [start, end] = [day.startTime.toMillis(), day.endTime.toMillis() + 1];
  const gutter = rivuzeSpacing.medium;
  const timeAt = createLinearScale([gutter, width - gutter], [start, end]);

  return (
    <View
      testID="day-phrases"
      onStartShouldSetResponder={() => phrases.length > 0}
      onResponderRelease={(event) => onPressTime(timeAt(fingerX(event)))}
      style={styles.chart}
    >
      <RivuzeChartFrame
        width={width}
        height={CHART_HEIGHT_PX}
        padding={{ left: gutter, right: gutter, bottom: TIMES_HEIGHT }}
        domain={{ x: [start, end] }}
        accessibilityLabel={`${vbmL10n.getString('vbm_sessions_conversations')}: ${phrases.length}`}
        ignoresTouches
      >
        {/* The axis follows the clock: a day on which that changes has an hour more or less. */}
        <HorizontalAxis
          tickValues={[...TICKS.map(([hour]) => day.startTime.set({ hour }).toMillis()), end]}
          labels={[...TICKS.map(([, label]) => label), END]}
        />
        {phrases.map((phrase) => (
          <DayBar key={phrase.id} phrase={phrase} selectedPETab={selectedPETab} />
        ))}
      </RivuzeChartFrame>
    </View>
  );
}

function DayBar({ phrase, selectedPETab }: { phrase: Phrase; selectedPETab: EmotionType }) {
  const { x, plot } = useChart();
  const left = x(phrase.startTimeMillis);
  const height = barHeight(phrase, selectedPETab);
  return (
    <G>
      <Rect
        testID="day-phrase-bar"
        x={left}
        y={plot.bottom - height}
        width={Math.max(THINNEST_BAR, x(endOf(phrase)) - left)}
        height={height}
        rx={rivuzeSpacing.micro}
        fill={phrase.color}
      />
    </G>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center', marginBottom: rivuzeSpacing.base },
});
