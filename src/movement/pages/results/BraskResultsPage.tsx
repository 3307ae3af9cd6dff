import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePageEvent, usePageHandle, usePageParams } from '#core/navigation';
import { useStoreSelector } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { perfPageAnalysis } from '#platform/metrics';
import { useNetworkStatus } from '#platform/utilities';
import { type Banner, RivuzeBanner } from '#ui/banners';
import { KeepScreenAliveView, RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import { pollForLatestAssessmentSession } from '../../assessments/completion';
import { sessionDataActions } from '../../assessments/history';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { AssessmentPager, useShownAssessment } from '../../views/scores';
import { useTakeMovement } from '../landing/useTakeMovement';
import { BraskOverflowMenu } from './BraskOverflowMenu';
import { deleteAssessment } from './deleteAssessment';
import { MissingResult } from './MissingResult';
import { ResultsSections } from './ResultsSections';
import { type AskedStatus, useAskedSession, useFirstSelection } from './useAskedSession';
import { useMovementHistory } from './useMovementHistory';

const { getString } = braskLocalization;

const TIME_ON_PAGE = 'results_time_on_page';

function usePageMetrics(arrivedFromAssessment: boolean): void {
  const didMeasurePageLatency = useRef(false);

  usePageEvent('didFocus', () => {
    braskAnalyticsEventLogger.logViewNavigation('brask_results_page');
    braskMetrics.clearLatencyStartEvent(TIME_ON_PAGE);
    braskMetrics.startLatencyTimer(TIME_ON_PAGE);
    if (arrivedFromAssessment && !didMeasurePageLatency.current) {
      for (const page of ['domain', 'results']) {
        braskMetrics.stopTimerAndRecordForegroundOnlyLatency(
          `assessment_end_to_${page}_page_latency`,
        );
      }
    }
    didMeasurePageLatency.current = true;
  });
  usePageEvent('didBlur', () => {
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(TIME_ON_PAGE);
  });
}

interface ResultsProps {
  /** The state of the session for which the page was opened. */
  status: AskedStatus;
  /** Whether the exercises have just been filmed. */
  isNew: boolean;
  onTryAgain: () => void;
}

/** Gives what to say about the result while it's missing. */
function useNote({ status, isNew, onTryAgain }: ResultsProps): Omit<Banner, 'bannerID'> | null {
  const takeMovement = useTakeMovement(false);
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  if (status === 'unscored') {
    return {
      headerText: getString('results_unscored_title'),
      bodyText: getString('results_unscored'),
      actionText1: getString('results_unscored_button'),
      onBannerPress: takeMovement,
    };
  }
  if (status === 'failed') {
    return {
      bodyText: isOffline
        ? commonStrings.getString('failure_offline')
        : getString('results_failed'),
      actionText1: commonStrings.getString('try_again'),
      onBannerPress: onTryAgain,
    };
  }
  if (status === 'loaded' || !isNew) return null;
  return {
    headerText: getString('results_waiting_title'),
    bodyText: getString('results_waiting_text'),
  };
}

/** Shows the note above another result, or in the place of this one. */
function Note(props: ResultsProps) {
  const note = useNote(props);
  if (!note) return null;
  return (
    <View role={props.status === 'awaited' ? 'status' : 'alert'} style={styles.note}>
      {props.status === 'awaited' && <KeepScreenAliveView />}
      <RivuzeBanner
        bannerID="movement-result"
        overrideBorderPaddingContainerStyle="no-horozontal-padding"
        {...note}
      />
    </View>
  );
}

function Results(props: ResultsProps) {
  const { status } = props;
  const page = usePageHandle();
  const state = useStoreSelector(({ braskDomain }) => braskDomain?.sessionDataResultsState);
  const { isDeleteSessionLoading = false, deleteSessionSuccess = false } = state ?? {};
  const stored = useShownAssessment();
  const { selected } = stored;
  const shown = status === 'awaited' ? { ...stored, isLoading: true, barData: undefined } : stored;

  function renderContent() {
    if (selected || shown.isLoading) {
      return (
        <>
          <Note {...props} />
          {!shown.isLoading && (
            <AssessmentPager
              timer="results_page_assessment_change"
              fetchOlder={sessionDataActions.fetchOlderSessionsPageIfNeeded}
              disabled={isDeleteSessionLoading}
            />
          )}
          <ResultsSections {...shown} />
        </>
      );
    }
    return <MissingResult status={status} onTryAgain={props.onTryAgain} />;
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-results-page"
      title={getString('results_page_title')}
      shouldRenderSyncSpinner={false}
      headerRight={
        // While a new result is awaited, it wouldn't be clear which one is deleted.
        selected &&
        !shown.isLoading &&
        !deleteSessionSuccess && (
          <BraskOverflowMenu
            // With this key, the question closes when another result is selected, which may happen
            // by itself.
            key={selected.id}
            isDeletionInProgress={isDeleteSessionLoading}
            onDeleteClick={() => void deleteAssessment(selected, page)}
          />
        )
      }
    >
      {renderContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}

type AskedResultsProps = Omit<ResultsProps, 'status'> & { sessionId: string };

const AskedResults = ({ sessionId, ...props }: AskedResultsProps) => (
  <Results {...props} status={useAskedSession(sessionId, props.isNew)} />
);

/** Shows an assessment of the history, or the one that has just been taken. */
function BraskResultsPage() {
  const {
    arrivedFromAssessment: isNew,
    sessionIdToWaitFor: sessionId,
    selectedSessionDataResult,
  } = usePageParams<'BraskResultsPage'>();
  const [attempt, setAttempt] = useState(0);
  usePageMetrics(isNew);
  const loadHistory = useMovementHistory();
  useFirstSelection(selectedSessionDataResult);

  function tryAgain() {
    // The new result has to get into the history.
    if (isNew && sessionId) pollForLatestAssessmentSession(sessionId);
    loadHistory();
    setAttempt(attempt + 1);
  }

  if (!sessionId) return <Results status="loaded" isNew={isNew} onTryAgain={tryAgain} />;
  return (
    <AskedResults
      key={`${sessionId} ${attempt}`}
      sessionId={sessionId}
      isNew={isNew}
      onTryAgain={tryAgain}
    />
  );
}

export default perfPageAnalysis('BraskResultsPage', usePageParams)(BraskResultsPage);

const styles = StyleSheet.create({
  note: { paddingHorizontal: rivuzeSpacing.outsideGutter, paddingBottom: rivuzeSpacing.base },
});
