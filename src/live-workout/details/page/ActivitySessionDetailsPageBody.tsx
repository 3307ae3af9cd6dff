import Pencil from 'lucide-react-native/icons/pencil';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { refreshWorkoutDataSilo, useExpectsBandBiometrics } from '#activity/data';
import { useManualActivityModal } from '#activity/sessions';
import { useIsSyncing } from '#connectivity/sync-state';
import type { PageParams } from '#core/navigation';
import { PostWorkoutSummaryPage, useSummaryCards } from '#live-workout/post-workout';
import { dropWaitingRecord, getActivityValues, useSessionChanges } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { FailureBanner, RivuzeBanner } from '#ui/banners';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeActivityIndicator, RivuzeLoadingSpinnerModal } from '#ui/loading';
import {
  RivuzeAccessoryRefreshControl,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';
import { LiveRegion, RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { ActivitySessionDetailsPageRenderer } from './ActivitySessionDetailsPageRenderer';
import { useActivitySessionDetailPageData } from './useActivitySessionDetailPageData';
import { useSummaryWait } from './useSummaryWait';
import { WithoutWorkout } from './WithoutWorkout';

const { getString } = liveWorkoutLocalization;

const IcoEdit = wrapSvgWithColor(Pencil, rivuzeColorsV2.brand600);
/** Of a sync's toasts: without a network the workout can't be loaded either. */
const TOLD_BY_OWN_TOAST = ['NO_INTERNET'];
const BANNER = 'activity-session-detail-page-error-banner';

export interface ErrorBannerContent {
  header: string;
  body: string;
}

/** What the page gets from its caller, and what the live workout adds for the one just ended. */
export type ActivitySessionDetailsProps = PageParams['ActivitySessionDetailsPage'] & {
  /** The last update is still under way. Until it ends, nothing can be changed. */
  showLoadingState?: boolean;
  errorBannerContent?: ErrorBannerContent;
  /** The page has been pulled down. It loads its workout once this has resolved. */
  onRefresh?: () => unknown;
  /** Leaves the page, also after a deletion. It goes back, unless given. */
  onBackButtonPressOverride?: () => void;
};

function SavingNotice() {
  return (
    <LiveRegion role="status" style={styles.notice}>
      <RivuzeActivityIndicator size={rivuzeSpacing.medium} style={styles.spinner} />
      <RivuzeText style={styles.noticeText}>{getString('activity_details_saving')}</RivuzeText>
    </LiveRegion>
  );
}

/** Always the same, so that a list needn't draw it again. */
const SAVING_NOTICE = <SavingNotice />;

interface ActivitySessionDetailsPageBodyProps extends ActivitySessionDetailsProps {
  /** The service has cards for it. Undefined until that is known. */
  hasSummary: boolean | undefined;
}

/** Shows a workout, and changes it. */
export function ActivitySessionDetailsPageBody(props: ActivitySessionDetailsPageBodyProps) {
  const { sessionId, hasSummary, showLoadingState = false, errorBannerContent } = props;
  const { onBackButtonPressOverride, onActivitySessionUpdated } = props;
  const { workoutSchemaData, isWaiting, isComplete, state } = useActivitySessionDetailPageData(
    props,
    {
      isBeingSaved: showLoadingState,
      isIncomplete: !!errorBannerContent,
    },
  );
  const session = workoutSchemaData?.session ?? null;
  const isLoading = state === 'Loading' || showLoadingState;
  const summary = useSummaryCards(sessionId, hasSummary && isComplete ? session : null);
  const [isPulled, setIsPulled] = useState(false);
  const [wasBeingSaved] = useState(showLoadingState);
  /** Who has just ended a workout stays on one page, also when its cards don't come. */
  const [keepsSummary] = useState(showLoadingState && hasSummary);
  const isSummaryLoading = isComplete ? summary.isLoading : state === 'Loading';
  const summaryWait = useSummaryWait({
    isBeingSaved: showLoadingState,
    isComplete,
    isOnItsWay: isPulled || hasSummary === undefined || (hasSummary && isSummaryLoading),
    isThere: summary.cards.length > 0,
  });
  const { isSettling } = summaryWait;
  /** What has gone wrong, or isn't known yet: no toast repeats it. */
  const saysItself = showLoadingState || !!errorBannerContent || !workoutSchemaData;

  const values = getActivityValues(session);
  const form = useManualActivityModal(values, {
    onSaved: () => void dropWaitingRecord(sessionId),
  });
  const changes = useSessionChanges(session, {
    onActivitySessionUpdated,
    onBackButtonPressOverride,
  });
  // What has no version isn't known to the service yet, or not to us.
  const canChange = (isWaiting || !!values?.activityVersion) && !isSettling;

  const hasBand = useExpectsBandBiometrics();
  const isSyncing = useIsSyncing();

  function askForSummary() {
    summaryWait.ask();
    summary.reload();
  }

  async function refresh() {
    if (summary.hasFailed || !summaryWait.isShown) askForSummary();
    await props.onRefresh?.();
    await refreshWorkoutDataSilo(sessionId);
  }

  function pull() {
    setIsPulled(true);
    void refresh().finally(() => setIsPulled(false));
  }

  /** What the phone knows stands in it until its cards are there. */
  const isSummary = keepsSummary || summaryWait.isShown || (isSettling && hasSummary);
  /** The cards have a button of their own. */
  const editButton = canChange && !isSyncing && !summaryWait.isShown && (
    <RivuzeSmallImageButton
      testID="editButton"
      imageSource={IcoEdit}
      accessibilityLabel={getString('activity_details_edit')}
      onPress={form.toggleCreateOrUpdateActivityModalVisible}
    />
  );
  const blocklistedToastIds = saysItself ? 'all' : TOLD_BY_OWN_TOAST;

  const trouble = (
    <>
      {errorBannerContent && (
        <RivuzeBanner
          bannerID={BANNER}
          testID={BANNER}
          headerText={errorBannerContent.header}
          bodyText={errorBannerContent.body}
        />
      )}
      {/* A workout that couldn't be loaded has a toast. */}
      {summary.hasFailed && state !== 'Error' && !errorBannerContent && (
        <FailureBanner
          bannerID="post-workout-summary-failed"
          text={getString('post_workout_summary_error_title')}
          onTryAgain={askForSummary}
        />
      )}
    </>
  );
  const sections =
    workoutSchemaData && (wasBeingSaved || !isSettling) ? (
      <ActivitySessionDetailsPageRenderer
        workoutSchemaData={workoutSchemaData}
        hasOverview={!isSummary}
        heartRateGraphData={session?.heartRateGraphData ?? (isComplete ? null : undefined)}
        isLoading={isLoading}
        onActivityTypeUpdate={canChange ? changes.onActivityTypeUpdate : undefined}
        toggleDeleteActivityModalVisible={
          isSettling ? undefined : changes.toggleDeleteActivityModalVisible
        }
      />
    ) : (
      <WithoutWorkout state={isSettling ? 'Loading' : state} onTryAgain={pull} />
    );

  const page = isSummary ? (
    <PostWorkoutSummaryPage
      cards={summaryWait.isShown ? summary.cards : []}
      workout={workoutSchemaData}
      notice={showLoadingState ? SAVING_NOTICE : trouble}
      // What it begins with says so itself.
      isLoading={summaryWait.isShown ? isLoading || summary.isLoading : isPulled}
      headerRight={editButton}
      onRefresh={pull}
      blocklistedToastIds={blocklistedToastIds}
    >
      {!isSettling && sections}
    </PostWorkoutSummaryPage>
  ) : (
    <RivuzeNavigationScrollingChildPage
      testID="activity-session-details-page"
      title={getString('activity_details_title')}
      onBackButtonPressOverride={onBackButtonPressOverride}
      // The notice is in its place.
      shouldRenderSyncSpinner={!showLoadingState}
      headerRight={editButton}
      refreshControl={
        hasBand ? (
          <RivuzeAccessoryRefreshControl
            useRefreshCallback
            onRefresh={pull}
            blocklistedToastIds={blocklistedToastIds}
          />
        ) : (
          <RivuzeRefreshControl refreshing={isPulled} onRefresh={pull} />
        )
      }
    >
      {trouble}
      {showLoadingState && SAVING_NOTICE}
      {sections}
    </RivuzeNavigationScrollingChildPage>
  );

  return (
    <>
      {page}
      {/* They stay open when the summary takes the page's place. */}
      {values && form.renderCreateOrUpdateActivityModal()}
      {changes.renderDeleteActivityBottomSheet()}
      <RivuzeLoadingSpinnerModal visible={changes.isSavingToTELVO} opaque />
    </>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    marginTop: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  spinner: { alignSelf: 'auto' },
  noticeText: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700 },
});
