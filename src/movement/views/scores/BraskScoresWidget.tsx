import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { braskMetrics } from '#movement/for-workouts';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { createNumberLockupFormatPropsPercentage, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { log } from '../../base/log';
import type { FitnessMetric } from '../../base/records';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { FITNESS_METRICS } from './metrics';
import { MetricTrend } from './MetricTrend';
import type { MetricScores, ScoreBarData } from './useShownAssessment';

const { getString } = braskLocalization;

function openDetails(metric: FitnessMetric): void {
  braskAnalyticsEventLogger.logAnalyticsEvent('brask_score_details_category_clicked', {
    category: metric,
  });
  braskMetrics.recordCounter(`BraskScoresWidget.renderScore.onPress.${metric}`, 'Count', 1);
  // The name is fixed, as only the domain page has this widget.
  braskMetrics.recordCounter(`BraskDomainPage.navigateToDetailsPage.${metric}`, 'Count', 1);
  log.info(`Navigating to Details page for ${metric}`);
  navigate('BraskScoreDetailsPage', { metric });
}

function Figure({ score, prevScore }: MetricScores) {
  if (score !== null && prevScore !== null && score !== prevScore) {
    return (
      <MetricTrend
        newScore={score}
        prevScore={prevScore}
        arrowSize="base"
        numberSize="large"
        scoreToDisplay="newScore"
      />
    );
  }
  return <RivuzeNumberLockup size="large" {...createNumberLockupFormatPropsPercentage(score)} />;
}

interface BraskScoresWidgetProps {
  /** The scores. Undefined while they are loading. */
  data: ScoreBarData | undefined;
}

/** Lists the three metrics. Each leads to its details. */
export const BraskScoresWidget = ({ data }: BraskScoresWidgetProps) => (
  <View>
    {FITNESS_METRICS.map((metric, index) => {
      const name = getString(metric);
      const score = data?.[metric].score ?? getString('movement_unknown_score');
      return (
        <Pressable
          key={metric}
          role="button"
          aria-label={data ? `${name} ${score} %` : name}
          testID={`brask-score-${metric}`}
          onPress={() => openDetails(metric)}
          style={({ pressed }) => [
            styles.metric,
            index === 0 && styles.first,
            pressed && styles.pressed,
          ]}
        >
          <RivuzeFixedSkeletonLoading loading={!data} width={60} height={14}>
            <RivuzeText style={styles.name}>{name}</RivuzeText>
          </RivuzeFixedSkeletonLoading>
          <RivuzeFixedSkeletonLoading loading={!data} width={50} height={26}>
            {data && <Figure {...data[metric]} />}
          </RivuzeFixedSkeletonLoading>
        </Pressable>
      );
    })}
  </View>
);

const GAP = rivuzeSpacing.micro;

const styles = StyleSheet.create({
  metric: {
    alignItems: 'flex-end',
    gap: GAP,
    // The placeholder bars are lower than the texts, so the height is set.
    minHeight: rivuzeFontsV2.capsTiny.lineHeight + GAP + rivuzeFontsV2.numberLarge.lineHeight,
    marginTop: rivuzeSpacing.medium,
  },
  first: { marginTop: rivuzeSpacing.base },
  pressed: { opacity: disabledOpacity },
  name: { ...rivuzeFontsV2.capsTiny, color: rivuzeColorsV2.brandText },
});
