import { useCallback, useMemo } from 'react';

import { navigate, usePageHandle } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import { useAsyncLoader } from '#platform/loading';
import { useLabDomain } from '#programs/base';
import {
  getDisplayableActiveUserExperimentCount,
  loadDao,
  successfullyCompletedExperimentsSelector,
  unsuccessfullyCompletedExperiments,
  withdrawnUserExperimentsSelector,
} from '#programs/data';
import { ConnectivityCheckActivityIndicator, NotUpdated } from '#programs/page-parts';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import { RivuzeScrollingPageList, type ScrollingPageListItem } from '#ui/pages';

import { NoActiveProgramsContainer } from './NoActiveProgramsContainer';
import { buildCompletedRows, buildRunningRows } from './profileRows';
import { getString } from './strings';

const CALLER_ID = 'profilePage';

/** Loads running and completed programs. If one of them fails, the other still shows. */
async function loadPrograms(): Promise<void> {
  const outcomes = await Promise.allSettled([
    loadDao(CALLER_ID, 'activeProgramComponentsDao'),
    loadDao(CALLER_ID, 'completedProgramComponentsDao'),
  ]);
  const failure = outcomes.find(({ status }) => status === 'rejected');
  if (failure?.status === 'rejected') throw failure.reason;
}

const NONE: never[] = [];
const switchToBrowseCallback = () => navigate('MyLabsBrowsePageWrapper');

/**
 * Gives rows for running programs and the results of earlier ones. Known rows stay during a new
 * load.
 */
function useProgramRows(): readonly ScrollingPageListItem[] {
  const lifetime = useLabDomain((lab) => lab.lifetime);
  // This depends on the person, as the next one has other programs.
  const load = useCallback(async () => {
    await loadPrograms();
    return lifetime;
  }, [lifetime]);
  const { status, reload, reloadWithoutSpinner } = useAsyncLoader(load);

  const activeCount = useLabDomain((lab) => lab.activeUserExperimentWrappers?.length);
  const listedCount = useLabDomain(getDisplayableActiveUserExperimentCount);
  const missing = useLabDomain(withdrawnUserExperimentsSelector);
  // A program counts as withdrawn only after the catalog has answered.
  const withdrawn = status === 'success' ? missing : NONE;
  const isActiveKnown = activeCount === 0 || listedCount + withdrawn.length > 0;
  const isCompletedKnown = useLabDomain((lab) => lab.completedUserExperimentWrappers !== undefined);
  const successful = useLabDomain(successfullyCompletedExperimentsSelector);
  const others = useLabDomain(unsuccessfullyCompletedExperiments);

  return useMemo(() => {
    const running = buildRunningRows(listedCount, withdrawn);
    const completed = [
      ...buildCompletedRows(getString('goal_reached'), successful),
      ...buildCompletedRows(getString('other_results'), others),
    ];
    if (!isActiveKnown || !isCompletedKnown) {
      const size = running.length + completed.length > 0 ? 'Small' : 'Normal';
      const data = { hasFailed: status === 'error', size, onTryAgain: reload };
      const missing = { key: 'missing', component: ConnectivityCheckActivityIndicator, data };
      return [...running, missing, ...completed];
    }
    const notUpdated = { onTryAgain: reloadWithoutSpinner };
    const failure =
      status === 'error' ? [{ key: 'not-updated', component: NotUpdated, data: notUpdated }] : [];
    if (activeCount !== 0) return [...failure, ...running, ...completed];
    const data = { switchToBrowseCallback, hasResults: completed.length > 0 };
    const none = { key: 'no-programs', component: NoActiveProgramsContainer, data };
    return [...failure, none, ...completed];
  }, [
    status,
    reload,
    reloadWithoutSpinner,
    activeCount,
    listedCount,
    withdrawn,
    isActiveKnown,
    isCompletedKnown,
    successful,
    others,
  ]);
}

function BrowseProfileBase() {
  const { goBack } = usePageHandle();
  return (
    <RivuzeScrollingPageList
      header={
        <RivuzeHeaderChild
          title={getString('page_title')}
          headerLeft={<RivuzeHeaderBackButton onPress={goBack} />}
        />
      }
      listData={useProgramRows()}
    />
  );
}

export default createAnalyticsTracker()('labs_domain_home_yourlab')(BrowseProfileBase);
