import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { usePfpDomain, type PFPDomainState } from '#fitness-plan';
import {
  getPlanGoal,
  getPlanLengthInWeeks,
  getStartOfRunningPlan,
  getWorkoutAdherenceGoal,
  PlanOfPage,
  usePlanAnswer,
} from '#fitness-plan/data';
import { doesUserHaveActivePlan } from '#fitness-plan/enrolment';
import { ChartFigureProvider } from '#fitness-plan/progress';
import { offerReminders } from '#fitness-plan/reminders';
import { getString } from '#fitness-plan/strings';
import { WidgetWrapperComponent } from '#home/slot-widgets';
import { FailureBanner } from '#ui/banners';
import {
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { useTodaysPlan } from '../start/useTodaysPlan';
import { useDisplayOptions } from './data/displayOptions';
import { useComponentMountMetric } from './data/hubMetrics';
// The sections load with the page, and not only after the service's answer.
import './hubSections';
import { FitnessDomainSubHeader } from './sections/FitnessDomainSubHeader';
import { useSections } from './useSections';

// After the plan's end, the header shows no workouts a week.
const getWeeklyWorkouts = (plan: PFPDomainState) =>
  doesUserHaveActivePlan(plan) ? getWorkoutAdherenceGoal(plan) : undefined;
const getLength = (plan: PFPDomainState) =>
  doesUserHaveActivePlan(plan) ? getPlanLengthInWeeks(plan) : undefined;
/** A text that differs from plan to plan. */
const describePlan = (plan: PFPDomainState) =>
  [
    plan.fitnessProgram?.programId ?? plan.latestPlan?.id,
    doesUserHaveActivePlan(plan),
    getPlanGoal(plan),
    getWorkoutAdherenceGoal(plan),
  ].join(' ');

/**
 * Scrolls up when the plan changes. People change or end it at the end of a long page, and a new
 * plan is read from the top.
 */
function useScrollToTopOfNewPlan() {
  const scrollView = useRef<ScrollViewInstance>(null);
  const plan = usePfpDomain(describePlan);
  const shownPlan = useRef(plan);
  // A page that is covered can't scroll.
  const isInFront = useIsPageFocused();

  useEffect(() => {
    if (!isInFront || shownPlan.current === plan) return;
    shownPlan.current = plan;
    scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [plan, isInFront]);
  return scrollView;
}

function SubHeader() {
  const { enableBeta2Header } = useDisplayOptions('fitnessPlan');
  const weeklyWorkouts = usePfpDomain(getWeeklyWorkouts);
  const planLength = usePfpDomain(getLength);
  const startDate = usePfpDomain(getStartOfRunningPlan);
  return (
    <FitnessDomainSubHeader
      outcomeGoalDuration={weeklyWorkouts}
      planDuration={planLength === undefined ? undefined : { planLength }}
      enableBeta2Header={enableBeta2Header}
      startDate={startDate}
    />
  );
}

/** Reports that the plan can't be loaded. It stands above the sections, which don't report that. */
function PlanFailure() {
  const { answer, hasFailed, reload } = usePlanAnswer();
  if (!hasFailed) return null;
  if (answer !== 'failed') {
    return (
      <FailureBanner
        bannerID="fitness-plan-not-updated"
        text={getString('fitness_hub_not_updated')}
        onTryAgain={reload}
      />
    );
  }
  return (
    <View style={styles.failure}>
      <RivuzeFullPageErrorMessage
        pageSizeType="Small"
        title={getString('fitness_hub_error_title')}
        onPressTryAgain={reload}
      />
    </View>
  );
}

/** The plan's home. It shows all that is known, even if a service fails. */
export default function FitnessHubPage() {
  useComponentMountMetric('FitnessHubMount');
  useTodaysPlan();
  const plan = usePlanAnswer();
  const { answer } = plan;
  const hasPlan = answer === 'active';
  useEffect(() => {
    if (hasPlan) void offerReminders();
  }, [hasPlan]);
  const { enableBeta2Header } = useDisplayOptions('fitnessPlan');
  const { sections, isLoading, reload: reloadSections } = useSections();
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);

  const scrollView = useScrollToTopOfNewPlan();

  function pull() {
    setIsPulled(true);
    reloadSections();
    plan.reload();
  }

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('domain_page_title')}
      // Without a plan, the header still shows the week's dates.
      subHeader={
        (answer === 'none' || answer === 'failed') && enableBeta2Header ? undefined : <SubHeader />
      }
      scrollViewRef={scrollView}
      refreshControl={<RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />}
    >
      <PlanOfPage value={plan}>
        <PlanFailure />
        <ChartFigureProvider>
          {sections.map((section) => (
            <WidgetWrapperComponent key={section.widget.key ?? section.widgetId} data={section} />
          ))}
        </ChartFigureProvider>
      </PlanOfPage>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({ failure: { paddingVertical: rivuzeSpacing.medium } });
