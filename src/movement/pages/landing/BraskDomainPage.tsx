import { useState } from 'react';

import { useStoreSelector } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { useNetworkStatus } from '#platform/utilities';
import { KnownContent } from '#programs/page-parts';
import { playerInstanceManager } from '#ui/media-player';
import {
  PageMessage,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
  RivuzeRefreshControl,
} from '#ui/pages';

import { LateResultError, UnscoredError } from '../../assessments/completion';
import { sessionDataActions } from '../../assessments/history';
import { log } from '../../base/log';
import { braskAnalyticsEventLogger } from '../../services/analytics';
import { braskLocalization } from '../../strings';
import { StretchPicture } from '../../views/explanations';
import { AssessmentPager, type ShownAssessment, useShownAssessment } from '../../views/scores';
import { BraskProgressWidget } from './BraskProgressWidget';
import { EmptyNextUpWidget } from './EmptyNextUpWidget';
import { ExerciseProgram } from './ExerciseProgram';
import { MovementSummary } from './MovementSummary';
import { NoAssessment } from './NoAssessment';
import { RecommendedWorkouts } from './RecommendedWorkouts';
import { TakeMovementWidget } from './TakeMovementWidget';
import { useDomainData } from './useDomainData';
import { useDomainMetrics } from './useDomainMetrics';
import { useTakeMovement } from './useTakeMovement';

const { getString } = braskLocalization;

function Assessments(shown: ShownAssessment) {
  const { results, selected, isLoading } = shown;
  const takeMovement = useTakeMovement(false);
  const [visit, setVisit] = useState(0);
  const newest = results?.[0];

  /** Ends the exercises when the person goes on to the results, the camera or a workout. */
  const leaveExercises = () => setVisit(visit + 1);

  function onTakeMovementPress() {
    leaveExercises();
    takeMovement();
  }

  return (
    <>
      <AssessmentPager
        timer="domain_page_assessment_change"
        fetchOlder={sessionDataActions.fetchOlderSessionsPageIfNeeded}
        disabled={isLoading}
      />
      <MovementSummary {...shown} onLeave={leaveExercises} />
      {newest ? (
        <>
          <TakeMovementWidget newest={newest} onTakeMovementPress={onTakeMovementPress} />
          {selected?.id === newest.id && <BraskProgressWidget />}
          <ExerciseProgram key={visit} newest={newest} />
          <RecommendedWorkouts newest={newest} onLeave={leaveExercises} />
        </>
      ) : (
        <EmptyNextUpWidget />
      )}
    </>
  );
}

/** Shows the scores of a person who has been assessed, and what they can do. */
export function BraskDomainPage() {
  const shown = useShownAssessment();
  const { results, isLoading } = shown;
  const { status, loadAgain, refresh, isRefreshing } = useDomainData(results);
  const latestError = useStoreSelector(
    ({ braskDomain }) => braskDomain?.sessionDataResultsState.latestSessionDataError,
  );
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  // Without a network, the failure shows at once, as a later banner would move everything.
  const knownStatus = isOffline && status === 'loading' ? 'error' : status;
  useDomainMetrics();

  function onRefresh() {
    braskAnalyticsEventLogger.logAnalyticsEvent('brask_domain_page_refreshed');
    braskMetrics.recordCounter('BraskDomainPage.onRefresh', 'Count', 1);
    log.debug('domain page onRefresh');
    // No player has this name, so all of them pause.
    playerInstanceManager.updateActivePlayerIdAndNotifyAll('BraskDomainPage');
    void refresh();
  }

  function renderContent() {
    // Without a network, nobody should wait for a load that has nothing yet.
    const isWaiting = isLoading && (results !== undefined || !isOffline);
    if (isWaiting || results?.length) {
      return (
        <KnownContent status={results ? knownStatus : 'loading'} onTryAgain={loadAgain}>
          <Assessments {...shown} />
        </KnownContent>
      );
    }
    if (latestError instanceof LateResultError) {
      return (
        <PageMessage
          picture={StretchPicture}
          title={getString('domain_page_late_title')}
          text={getString('domain_page_late')}
        />
      );
    }
    if (latestError instanceof UnscoredError) return <NoAssessment isUnscored />;
    // Without a list, loading has failed. If the list is empty, the first result has failed.
    if (!results || latestError) return <RivuzeFullPageErrorMessage onPressTryAgain={onRefresh} />;
    return <NoAssessment />;
  }

  return (
    <RivuzeNavigationScrollingChildPage
      testID="brask-domain-page"
      title={getString('hub_card_title')}
      shouldRenderSyncSpinner={false}
      refreshControl={<RivuzeRefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
    >
      {renderContent()}
    </RivuzeNavigationScrollingChildPage>
  );
}
