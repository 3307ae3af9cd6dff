import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIsTooYoungForScans } from '#body-scan';
import { pfpInjectedFromVbc, usePfpDomain } from '#fitness-plan';
import { getPlanGoal, usePlanAnswer, type PlanAnswer } from '#fitness-plan/data';
import { ChartFigureContext, DadeProgressWidget } from '#fitness-plan/progress';
import { getString } from '#fitness-plan/strings';
import { RivuzeBiometricList } from '#ui/lists';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { inCapitals } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { useDisplayOptions } from '../data/displayOptions';
import { fitnessPageAnalyticsEventLogger } from '../data/fitnessPageAnalyticsEventLogger';
import {
  bodyFatSource,
  movementSource,
  muscleMassSource,
  weightSource,
  type HeroMetricId,
  type HeroMetricResult,
} from '../data/heroMetrics';
import { useComponentMountMetric } from '../data/hubMetrics';
import { useHeroMetric } from '../data/useHeroMetric';
import { useNewestRestingHeartRate } from '../data/useRhrFromBivoData';
import { createHeroMetricRow } from './createHeroMetricRow';
import { GoalToHeroMetricRankMap, GoalToHeroMetricRankMapBeta2 } from './goalRanking';
import { WeeklyReportIngressButton } from './WeeklyReportIngressButton';

/**
 * The goal by which figures are sorted. Undefined while it isn't known. Without a plan, no goal is
 * preferred.
 */
function useSortingGoal(answer: PlanAnswer) {
  const goal = usePfpDomain(getPlanGoal) ?? 'NO_GOAL';
  if (answer === 'loading') return undefined;
  return answer === 'active' ? goal : 'NO_GOAL';
}

/** Reports each figure once as seen, whether or not it belongs to the goal. */
function useImpressions(metricIds: readonly HeroMetricId[]): void {
  const seen = useRef(new Set<HeroMetricId>());
  useEffect(() => {
    for (const metricId of metricIds) {
      if (seen.current.has(metricId)) continue;
      seen.current.add(metricId);
      fitnessPageAnalyticsEventLogger.logFitnessHeroMetricCardsEvent(metricId, 'IMPRESSION');
    }
  });
}

// The list is redrawn only for another element, so these are created once.
const progress = (
  <View style={{ padding: rivuzeSpacing.outsideGutter }}>
    <DadeProgressWidget />
  </View>
);
const goalIsLoading = (
  <RivuzeFixedSkeletonLoading
    loading
    testID="hero-metrics-loading"
    lines={4}
    width="100%"
    height={rivuzeSpacing.large}
    lineSpacing={rivuzeSpacing.base}
    loadingContainerStyle={{ padding: rivuzeSpacing.outsideGutter }}
  />
);

/**
 * The section "Progress": the body's newest figures, sorted by their weight for the plan's goal.
 */
export function FitnessHeroMetricCards() {
  useComponentMountMetric('HeroMetricCardsMount');
  const options = useDisplayOptions('fitnessHeroMetricCards');
  const { enableBottomSheet } = useDisplayOptions('fitnessPlan');
  const isTooYoung = useIsTooYoungForScans();
  const { answer } = usePlanAnswer();
  const planGoal = useSortingGoal(answer);
  const goal = options.sortHeroMetricsByGoal ? planGoal : 'NO_GOAL';

  const bodyFat = useHeroMetric(bodyFatSource);
  const weight = useHeroMetric(weightSource);
  const movement = useHeroMetric(movementSource);
  const muscleMass = useHeroMetric(muscleMassSource);
  const restingHeartRate = useNewestRestingHeartRate();

  const results = new Map<HeroMetricId, HeroMetricResult>([
    ['body_fat', bodyFat],
    ['weight', weight],
    ['resting_heart_rate', restingHeartRate],
  ]);
  if (options.enableMovementHeroMetric) results.set('movement', movement);
  if (options.enableMuscleMassHeroMetric) results.set('muscle_mass', muscleMass);
  useImpressions([...results.keys()]);

  const ranking = options.sortHeroMetricsByBeta2Map
    ? GoalToHeroMetricRankMapBeta2
    : GoalToHeroMetricRankMap;
  const [isWeightAsked, setIsWeightAsked] = useState(false);
  const { WeightPickerModal } = pfpInjectedFromVbc;
  const ways = {
    hasBodyScanSheet: enableBottomSheet && isTooYoung === false,
    enterWeight: options.enableManualWeightEntry ? () => setIsWeightAsked(true) : undefined,
  };
  const { isFigureInChart } = useContext(ChartFigureContext);
  const chartGoal = usePfpDomain(getPlanGoal);
  const [inChart] = isFigureInChart && chartGoal ? GoalToHeroMetricRankMapBeta2[chartGoal] : [];
  const rows = (goal ? ranking[goal] : []).flatMap((metricId) => {
    const result = metricId === inChart ? undefined : results.get(metricId);
    return result ? createHeroMetricRow(metricId, result, ways) : [];
  });
  const hasChart = options.enableProgressWidget && answer !== 'none' && answer !== 'failed';
  const chart = hasChart ? progress : undefined;

  return (
    <View>
      <RivuzeBiometricList
        testID="fitness-hero-metric-cards"
        headerTitle={inCapitals(getString('progress_section_title'))}
        subHeaderContent={goal ? chart : goalIsLoading}
        itemProps={rows}
      />
      {WeightPickerModal && (
        <WeightPickerModal
          visible={isWeightAsked}
          onCloseTouch={() => setIsWeightAsked(false)}
          onDone={() => setIsWeightAsked(false)}
          isPfpIntegration
        />
      )}
      <View style={styles.button}>
        <WeeklyReportIngressButton />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.base,
  },
});
