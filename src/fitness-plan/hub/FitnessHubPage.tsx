import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { useIsPageFocused } from '#core/navigation';
import { usePfpDomain, type PFPDomainState } from '#fitness-plan';
import {
  doesUserHaveActivePlan,
  getPlanGoal,
  getPlanLengthInWeeks,
  getStartOfRunningPlan,
  getWorkoutAdherenceGoal,
  usePlanAnswer,
} from '#fitness-plan/data';
import { ChartFigureProvider } from '#fitness-plan/progress';
import { offerReminders } from '#fitness-plan/reminders';
import { getString } from '#fitness-plan/strings';
import { LoadingState, useSlotWidgets, WidgetWrapperComponent } from '#home/slot-widgets';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import {
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { useTodaysPlan } from '../start/useTodaysPlan';
import { useDisplayOptions } from './data/displayOptions';
import { useComponentMountMetric } from './data/hubMetrics';
// They come with the page, and not only after the service's answer.
import './hubSections';
import { FitnessDomainSubHeader } from './sections/FitnessDomainSubHeader';

const SLOT = { pageId: 'FitnessHub', slotName: 'Sections' };
const REQUEST = {
  getPlacementsRequest: {
    pageSlotMappings: { [SLOT.pageId]: [SLOT.slotName] },
    requestContext: { customMetadata: {} },
  },
};

function useSections() {
  const { loadingState, slotWidgets, reload } = useSlotWidgets(REQUEST);
  const sections = slotWidgets?.asScrollingPageListItems().get(SLOT)?.widgets ?? [];
  const isLoading = loadingState === LoadingState.Loading;
  return { sections: sections.map(({ data }) => data), isLoading, reload };
}

// A plan that is over says nothing of the coming weeks.
const getWeeklyWorkouts = (plan: PFPDomainState) =>
  doesUserHaveActivePlan(plan) ? getWorkoutAdherenceGoal(plan) : undefined;
const getLength = (plan: PFPDomainState) =>
  doesUserHaveActivePlan(plan) ? getPlanLengthInWeeks(plan) : undefined;
/** Another text for another plan. */
const describePlan = (plan: PFPDomainState) =>
  [
    plan.fitnessProgram?.programId ?? plan.latestPlan?.id,
    doesUserHaveActivePlan(plan),
    getPlanGoal(plan),
    getWorkoutAdherenceGoal(plan),
  ].join(' ');

/** The way to another plan, or to none, begins at the end of a long page. What follows is read from the top. */
function useScrollToTopOfNewPlan() {
  const scrollView = useRef<ScrollView>(null);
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

/** The plan's home. The presentation service says which sections it has. */
export default function FitnessHubPage() {
  useComponentMountMetric('FitnessHubMount');
  useTodaysPlan();
  const { answer, reload: reloadPlan } = usePlanAnswer();
  const hasPlan = answer === 'active';
  useEffect(() => {
    if (hasPlan) void offerReminders();
  }, [hasPlan]);
  const { enableBeta2Header } = useDisplayOptions('fitnessPlan');
  const { sections, isLoading, reload } = useSections();
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);

  const scrollView = useScrollToTopOfNewPlan();
  const hasFailed = sections.length === 0 && !isLoading;

  function reloadAll() {
    reload();
    reloadPlan();
  }

  function pull() {
    setIsPulled(true);
    reloadAll();
  }

  function drawContent() {
    if (sections.length > 0) {
      return (
        <ChartFigureProvider>
          {sections.map(({ key, data }) => (
            <WidgetWrapperComponent key={key} {...data} />
          ))}
        </ChartFigureProvider>
      );
    }
    if (isLoading) {
      return (
        <RivuzeFixedSkeletonLoading
          loading
          lines={4}
          width="100%"
          height={rivuzeSpacing.xxl}
          loadingContainerStyle={{ padding: rivuzeSpacing.outsideGutter }}
        />
      );
    }
    return <RivuzeFullPageErrorMessage onPressTryAgain={reloadAll} />;
  }

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('domain_page_title')}
      // Without a plan there is nothing to say of it. The week's dates are there for everybody.
      subHeader={(answer === 'none' || hasFailed) && enableBeta2Header ? undefined : <SubHeader />}
      scrollViewRef={scrollView}
      refreshControl={<RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />}
    >
      {drawContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}
