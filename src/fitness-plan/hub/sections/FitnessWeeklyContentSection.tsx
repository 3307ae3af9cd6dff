import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStoreSelector } from '#core/store';
import { defaultDisplayOptions, usePfpDomain } from '#fitness-plan';
import { isCachedPfpVersionAtLeast } from '#fitness-plan/base';
import { hasFinishedPlan, usePlanAnswer } from '#fitness-plan/data';
import { PlanInvitation } from '#fitness-plan/feed';
import { DadeProgressWidget, IfMeasured } from '#fitness-plan/progress';
import { getString } from '#fitness-plan/strings';
import { PfpBodyScanBottomSheet, usePfpUpNextWidget } from '#fitness-plan/up-next';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { inCapitals } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { useDisplayOptions } from '../data/displayOptions';
import { fitnessPageAnalyticsEventLogger } from '../data/fitnessPageAnalyticsEventLogger';
import { useComponentMountMetric } from '../data/hubMetrics';

/** Shows the last plan's result if it has run to its end, and the way to the next plan. */
function WithoutPlan() {
  const { enableProgressWidget } = useDisplayOptions('fitnessHeroMetricCards');
  const hasResult = usePfpDomain(hasFinishedPlan) && enableProgressWidget;
  if (!hasResult) return <PlanInvitation />;
  return (
    <IfMeasured otherwise={<PlanInvitation />}>
      <RivuzeSectionHeaderEmphasized title={inCapitals(getString('result_section_title'))} />
      <View style={styles.result}>
        <DadeProgressWidget />
      </View>
      <PlanInvitation isBelowResult />
    </IfMeasured>
  );
}

/** Shows what comes next in the plan, or leads to one. */
export function FitnessWeeklyContentSection() {
  // A developer's choice of options doesn't reach this section.
  const { thisWeekSectionHeader, enableBottomSheet } = useStoreSelector(
    ({ fitnessDomain }) => (fitnessDomain?.displayOptions ?? defaultDisplayOptions).fitnessPlan,
  );
  const { answer } = usePlanAnswer();
  const { widget } = usePfpUpNextWidget();
  const UpNext = answer === 'none' || answer === 'failed' ? undefined : widget;

  useComponentMountMetric('WeeklyContentSectionMount', UpNext ? 1 : 0);
  const logImpression = useEffectEvent(() => {
    if (UpNext) fitnessPageAnalyticsEventLogger.logFitnessPageWeeklyContentSectionImpressionEvent();
  });
  useEffect(() => logImpression(), []);

  return (
    <>
      {UpNext && (
        <>
          <RivuzeSectionHeaderEmphasized
            title={inCapitals(
              getString(
                thisWeekSectionHeader ? 'this_week_section_title' : 'up_next_section_title',
              ),
            )}
          />
          <UpNext containerStyle={styles.upNext} />
        </>
      )}
      {answer === 'none' && isCachedPfpVersionAtLeast('ALPHA') && <WithoutPlan />}
      {/* The body's figures open this sheet too, with and without a plan. */}
      {enableBottomSheet && <PfpBodyScanBottomSheet />}
    </>
  );
}

const styles = StyleSheet.create({
  result: { padding: rivuzeSpacing.outsideGutter },
  upNext: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.medium,
  },
});
