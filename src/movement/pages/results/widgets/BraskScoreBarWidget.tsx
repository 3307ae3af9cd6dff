/*
 * Draws a bar for each entry of FITNESS_METRICS, with the metric's name, its percentage and an
 * arrow for the trend. The widget spreads the metric's scores into a ScoreBar, or UNKNOWN when
 * there are none, and passes on whether data has arrived yet. Loading and a missing score are told
 * apart: the first puts a skeleton over the figure, the second leaves the figure without an arrow.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import type { FitnessMetric } from '../../../base/records';
import { braskLocalization } from '../../../strings';
import {
  FITNESS_METRICS,
  type MetricScores,
  MetricTrend,
  type ScoreBarData,
} from '../../../views/scores';

interface ScoreBarProps extends MetricScores {
  metric: FitnessMetric;
  isLoading: boolean;
}

/**
 * The score is used as the bar's width in percent, so 74 fills 74% of the track. Null gives a
 * width of 0% and no trend, as there is nothing to compare.
 */
function ScoreBar({ metric, score, prevScore, isLoading }: ScoreBarProps) {
  return (
    <View testID={`brask-score-bar-${metric}`} style={styles.metric}>
      <View style={styles.texts}>
        <RivuzeText style={styles.name}>{braskLocalization.getString(metric)}</RivuzeText>
        <RivuzeFixedSkeletonLoading loading={isLoading} width={40} height={16}>
          <View style={styles.figure}>
            {score !== null && (
              <MetricTrend
                newScore={score}
                prevScore={prevScore}
                arrowSize="base"
                scoreToDisplay="none"
              />
            )}
            <RivuzeNumberLockup size="base" {...createNumberLockupFormatPropsPercentage(score)} />
          </View>
        </RivuzeFixedSkeletonLoading>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${score ?? 0}%` }]} />
      </View>
    </View>
  );
}

/**
 * Keeps the spread into ScoreBar complete, both while data is undefined and when it has no entry
 * for a metric.
 */
const UNKNOWN: MetricScores = { score: null, prevScore: null };

interface BraskScoreBarWidgetProps {
  /** The scores. Undefined while they are loading. */
  data: ScoreBarData | undefined;
}

/** The three metrics as bars, with how they have changed. */
export const BraskScoreBarWidget = ({ data }: BraskScoreBarWidgetProps) => (
  <View style={styles.bars}>
    {FITNESS_METRICS.map((metric) => (
      <ScoreBar key={metric} metric={metric} isLoading={!data} {...(data?.[metric] ?? UNKNOWN)} />
    ))}
  </View>
);

/**
 * Track and bar share this height. Half of it as the radius makes the track's ends round, and the
 * track clips the bar to that shape.
 */
const BAR_HEIGHT = rivuzeSpacing.small;

const styles = StyleSheet.create({
  bars: { gap: rivuzeSpacing.base },
  metric: { gap: rivuzeSpacing.tiny },
  texts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: rivuzeFontsV2.numberBase.lineHeight,
  },
  name: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brandText },
  figure: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.tiny },
  track: {
    height: BAR_HEIGHT,
    borderRadius: BAR_HEIGHT / 2,
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.core300,
  },
  bar: { height: BAR_HEIGHT, backgroundColor: subjectColors.movement },
});
