import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import { useAsyncLoader } from '#platform/loading';
import { BaseAdherenceCarousel } from '#programs/adherence';
import { useLabDomain } from '#programs/base';
import {
  getDisplayableActiveUserExperimentCount,
  loadDao,
  successfullyCompletedExperimentsSelector,
  unsuccessfullyCompletedExperiments,
} from '#programs/data';
import { ConnectivityCheckActivityIndicator } from '#programs/page-parts';
import { RivuzeCarouselTitle } from '#ui/lists';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { CompletedPrograms } from './CompletedPrograms';
import { NoActiveProgramsContainer } from './NoActiveProgramsContainer';
import { getString } from './strings';

const CALLER_ID = 'profilePage';

/** One that fails leaves the other its part of the page. */
async function loadPrograms(): Promise<void> {
  const outcomes = await Promise.allSettled([
    loadDao(CALLER_ID, 'activeProgramComponentsDao'),
    loadDao(CALLER_ID, 'completedProgramComponentsDao'),
  ]);
  const failure = outcomes.find(({ status }) => status === 'rejected');
  if (failure?.status === 'rejected') throw failure.reason;
}

/** What is known stays while it's loaded anew. */
function usePrograms() {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  // Another person's programs are another question.
  const load = useCallback(async () => {
    await loadPrograms();
    return lifetime;
  }, [lifetime]);
  const { status, reload } = useAsyncLoader(load);

  const activeCount = useLabDomain((lab) => lab.activeUserExperimentWrappers?.length);
  const displayableCount = useLabDomain(getDisplayableActiveUserExperimentCount);
  const isCompletedKnown = useLabDomain((lab) => lab.completedUserExperimentWrappers !== undefined);
  // The catalog may not know a program any longer. That is certain only once it has answered.
  const isActiveKnown =
    displayableCount > 0 ||
    activeCount === 0 ||
    (status === 'success' && activeCount !== undefined);
  return { status, reload, displayableCount, isActiveKnown, isCompletedKnown };
}

/** The programs that run, and what the earlier ones have brought. */
function BrowseProfileBase() {
  const { status, reload, displayableCount, isActiveKnown, isCompletedKnown } = usePrograms();
  const successful = useLabDomain(successfullyCompletedExperimentsSelector);
  const others = useLabDomain(unsuccessfullyCompletedExperiments);

  return (
    <RivuzeNavigationScrollingChildPage title={getString('page_title')}>
      {displayableCount > 0 && (
        <View style={styles.active}>
          <RivuzeCarouselTitle title={getString('in_progress')} count={displayableCount} />
          <BaseAdherenceCarousel alwaysShowCards />
        </View>
      )}
      {isActiveKnown && displayableCount === 0 && (
        <NoActiveProgramsContainer
          switchToBrowseCallback={() => navigate('MyLabsBrowsePageWrapper')}
        />
      )}
      {(!isActiveKnown || !isCompletedKnown) && (
        <ConnectivityCheckActivityIndicator
          hasFailed={status === 'error'}
          size={isActiveKnown || isCompletedKnown ? 'Small' : 'Normal'}
          onTryAgain={reload}
        />
      )}
      <CompletedPrograms title={getString('goal_reached')} userExperiments={successful} />
      <CompletedPrograms title={getString('other_results')} userExperiments={others} />
    </RivuzeNavigationScrollingChildPage>
  );
}

export default createAnalyticsTracker()('labs_domain_home_yourlab')(BrowseProfileBase);

const styles = StyleSheet.create({
  active: { paddingTop: rivuzeSpacing.small, paddingBottom: rivuzeSpacing.base },
});
