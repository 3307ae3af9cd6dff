import Pencil from 'lucide-react-native/icons/pencil';
import { useState, type ReactNode } from 'react';

import { refreshWorkoutDataSilo, useExpectsBandBiometrics } from '#activity/data';
import { useManualActivityModal } from '#activity/sessions';
import { useIsSyncing } from '#connectivity/sync-state';
import type { PageParams } from '#core/navigation';
import { PostWorkoutSummaryPage, useSummaryCards } from '#live-workout/post-workout';
import { dropWaitingRecord, getActivityValues, useSessionChanges } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { rivuzeColorsV2 } from '#ui/tokens';

import { ActivitySessionDetailsPageRenderer } from './ActivitySessionDetailsPageRenderer';
import {
  SAVING_NOTICE,
  SummaryFailureBanner,
  TroubleBanner,
  type ErrorBannerContent,
} from './notices';
import { useActivitySessionDetailPageData } from './useActivitySessionDetailPageData';
import { useWorkoutPageState, type WorkoutPageState } from './useWorkoutPageState';
import { WithoutWorkout } from './WithoutWorkout';

const { getString } = liveWorkoutLocalization;

const IcoEdit = wrapSvgWithColor(Pencil, rivuzeColorsV2.brand600);
/**
 * The sync's toasts that are hidden: without a network the workout can't be loaded either, and that
 * has its own toast.
 */
const TOLD_BY_OWN_TOAST = ['NO_INTERNET'];

/** What the page gets from its caller, and what the live workout adds after its end. */
export type ActivitySessionDetailsProps = PageParams['ActivitySessionDetailsPage'] & {
  /** Whether the last update is still under way. Until it ends, nothing can be changed. */
  showLoadingState?: boolean;
  errorBannerContent?: ErrorBannerContent;
  /** Called when the page is pulled down. The page loads its workout once this has resolved. */
  onRefresh?: () => unknown;
  /** Leaves the page, also after a deletion. By default, it goes back. */
  onBackButtonPressOverride?: () => void;
};

interface ActivitySessionDetailsPageBodyProps extends ActivitySessionDetailsProps {
  /** Whether the service has cards for the workout. Undefined until that is known. */
  hasSummary: boolean | undefined;
}

/**
 * Shows a workout, and changes it. It's usually drawn as a summary by `post-workout/cards`, so new
 * features belong there and in the plain page.
 */
export function ActivitySessionDetailsPageBody(props: ActivitySessionDetailsPageBodyProps) {
  const { sessionId, hasSummary, errorBannerContent, onBackButtonPressOverride } = props;
  const isBeingSaved = props.showLoadingState ?? false;
  const data = useActivitySessionDetailPageData(props, {
    isBeingSaved,
    isIncomplete: !!errorBannerContent,
  });
  const { workoutSchemaData: workout, isComplete } = data;
  const session = workout?.session ?? null;
  const summary = useSummaryCards(sessionId, hasSummary && isComplete ? session : null);
  const [isPulled, setIsPulled] = useState(false);
  const isSummaryLoading = isComplete ? summary.isLoading : data.state === 'Loading';
  const { state, allowSummary } = useWorkoutPageState({
    isBeingSaved,
    isComplete,
    hasSummary,
    areCardsThere: summary.cards.length > 0,
    areCardsOnTheirWay: isPulled || hasSummary === undefined || (hasSummary && isSummaryLoading),
  });

  const values = getActivityValues(session);
  const form = useManualActivityModal(values, {
    onSaved: () => void dropWaitingRecord(sessionId),
  });
  const changes = useSessionChanges(session, {
    onActivitySessionUpdated: props.onActivitySessionUpdated,
    onBackButtonPressOverride,
  });
  // A workout without a version isn't known to the service yet, or hasn't been loaded, so it can't
  // be changed.
  const canChange = !isBeingSaved && (data.isWaiting || !!values?.activityVersion);
  const hasBand = useExpectsBandBiometrics();
  const isSyncing = useIsSyncing();

  function askForSummary() {
    allowSummary();
    summary.reload();
  }

  async function refresh() {
    if (summary.hasFailed || state !== 'SummaryWithCards') askForSummary();
    await props.onRefresh?.();
    await refreshWorkoutDataSilo(sessionId);
  }

  function pull() {
    setIsPulled(true);
    void refresh().finally(() => setIsPulled(false));
  }

  const editButton = canChange && !isSyncing && (
    <RivuzeSmallImageButton
      testID="editButton"
      imageSource={IcoEdit}
      accessibilityLabel={getString('activity_details_edit')}
      onPress={form.toggleCreateOrUpdateActivityModalVisible}
    />
  );
  // If a workout couldn't be loaded, a toast says so.
  const trouble = errorBannerContent ? (
    <TroubleBanner {...errorBannerContent} />
  ) : (
    summary.hasFailed &&
    data.state !== 'Error' && <SummaryFailureBanner onTryAgain={askForSummary} />
  );
  const figures = workout ? (
    <ActivitySessionDetailsPageRenderer
      workoutSchemaData={workout}
      hasOverview={state === 'Workout'}
      heartRateGraphData={session?.heartRateGraphData ?? (isComplete ? null : undefined)}
      isLoading={data.state === 'Loading' || isBeingSaved}
      onActivityTypeUpdate={canChange ? changes.onActivityTypeUpdate : undefined}
      toggleDeleteActivityModalVisible={
        isBeingSaved ? undefined : changes.toggleDeleteActivityModalVisible
      }
    />
  ) : (
    <WithoutWorkout state={data.state} onTryAgain={pull} />
  );

  const refreshing = {
    onRefresh: pull,
    // The page itself says what went wrong or isn't known yet, so no toast repeats it.
    blocklistedToastIds:
      isBeingSaved || errorBannerContent || !workout ? ('all' as const) : TOLD_BY_OWN_TOAST,
  };
  const summaryProps = {
    ...refreshing,
    workout,
    notice: isBeingSaved ? SAVING_NOTICE : trouble,
    cards: [],
    isLoading: isPulled,
  };

  const pages: Record<WorkoutPageState, () => ReactNode> = {
    Loading: () => (
      <RivuzeNavigationScrollingChildPage
        shouldRenderSyncSpinner={false}
        onBackButtonPressOverride={onBackButtonPressOverride}
      >
        <WithoutWorkout state="Loading" onTryAgain={pull} />
      </RivuzeNavigationScrollingChildPage>
    ),
    Workout: () => (
      <RivuzeNavigationScrollingChildPage
        testID="activity-session-details-page"
        title={getString('activity_details_title')}
        // While the workout is being saved, a notice takes the spinner's place.
        shouldRenderSyncSpinner={!isBeingSaved}
        onBackButtonPressOverride={onBackButtonPressOverride}
        headerRight={editButton}
        refreshControl={
          hasBand ? (
            <RivuzeAccessoryRefreshControl {...refreshing} useRefreshCallback />
          ) : (
            <RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />
          )
        }
      >
        {trouble}
        {isBeingSaved && SAVING_NOTICE}
        {figures}
      </RivuzeNavigationScrollingChildPage>
    ),
    SummaryBegins: () => <PostWorkoutSummaryPage {...summaryProps} />,
    SummaryWithFigures: () => (
      <PostWorkoutSummaryPage {...summaryProps} headerRight={editButton}>
        {figures}
      </PostWorkoutSummaryPage>
    ),
    // The summary has no edit button of its own, as one of the cards has it.
    SummaryWithCards: () => (
      <PostWorkoutSummaryPage
        {...summaryProps}
        cards={summary.cards}
        isLoading={data.state === 'Loading' || summary.isLoading}
      />
    ),
  };

  return (
    <>
      {pages[state]()}
      {/* The form and the questions stay open when the summary takes the page's place. */}
      {values && form.renderCreateOrUpdateActivityModal()}
      {changes.renderDeleteActivityBottomSheet()}
      <RivuzeLoadingSpinnerModal visible={changes.isSavingToTELVO} opaque />
    </>
  );
}
