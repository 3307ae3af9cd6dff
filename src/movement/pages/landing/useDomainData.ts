import { useCallback, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { useIsPageFocused, usePageHandle } from '#core/navigation';
import { dispatch, getActionCreators, getState } from '#core/store';
import { useAsyncLoader } from '#platform/loading';
import { describeError, monotonicNow, ONE_SECOND_MS, useAppState } from '#platform/utilities';

import { recommendationActions } from '../../assessments/correctives';
import { sessionDataActions } from '../../assessments/history';
import { isPastExpiration } from '../../base/dates';
import { areSetsOf } from '../../base/lastAnswer';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { storedIsFirstTimeUser } from '../../base/storedValues';

async function loadResults(startsAnew: boolean): Promise<void> {
  await sessionDataActions.loadSessionDataResults({
    updatesSelection: startsAnew,
    overwrites: startsAnew,
  });
  // Loaded later, as the workout days depend on the results.
  await recommendationActions.loadWorkoutDates();
}

/** Loads the history. Errors are in the store, and the sections show them. */
async function loadHistory(startsAnew = false): Promise<void> {
  await Promise.all([sessionDataActions.loadAllCorrectiveDates(), loadResults(startsAnew)]);
}

const findNewest = () => getState().braskDomain?.sessionDataResultsState.sessionDataResults?.[0];

/** Whether the known sets belong to this assessment, and their films can still be played. */
function hasSetsOf(newest: SessionDataResult): boolean {
  const { recommendations, mediaState } = getState().braskDomain ?? {};
  return (
    areSetsOf(newest, recommendations?.correctiveExercises ?? []) &&
    !recommendations?.correctiveExercisesError &&
    !mediaState?.correctiveExercisesMediaError &&
    !isPastExpiration(mediaState?.correctiveExercisesMediaExpiry)
  );
}

const loadSetsOf = (newest: SessionDataResult) =>
  recommendationActions.loadCorrectiveExercisesAndMedia([newest]);

/** Loads the sets if necessary. Rejects if they're still missing. */
async function ensureSetsOf(newestId: string | undefined): Promise<void> {
  const newest = findNewest();
  if (!newest || newest.id !== newestId || hasSetsOf(newest)) return;
  await loadSetsOf(newest);
  if (!hasSetsOf(newest)) throw new Error("The newest assessment's exercises are missing");
}

/** Closes the page if everything that it has shown was deleted elsewhere. Tells whether it did. */
function useExitIfAllDataDeleted(results: readonly SessionDataResult[] | undefined) {
  const page = usePageHandle();
  const hadResults = useRef(false);
  useEffect(() => {
    if (results) hadResults.current = true;
  }, [results]);

  return async () => {
    // If there were no results at first, they may just not have been loaded yet.
    if (!hadResults.current || results || (await storedIsFirstTimeUser.read()) !== null) {
      return false;
    }
    log.info('Navigating user away from domain page because all data was deleted.');
    page.goBack();
    return true;
  };
}

/** Selects the newest assessment when the page opens, even if another one was looked at last. */
function useNewestFirst(): void {
  useLayoutEffect(() => {
    const newest = findNewest();
    if (newest) dispatch(getActionCreators().setSelectedSessionDataResult(newest));
  }, []);
}

/** Loads everything that the page shows, each time that it comes to the front. */
export function useDomainData(results: readonly SessionDataResult[] | undefined) {
  const isInFront = useIsPageFocused();
  const isSeen = useAppState() === 'active' && isInFront;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const lastLook = useRef<number>(undefined);
  const exitIfAllDataDeleted = useExitIfAllDataDeleted(results);
  useNewestFirst();

  const history = useAsyncLoader(loadHistory);
  // The newest assessment may also change while the page is in front, after a deletion.
  const newestId = results?.[0]?.id;
  const sets = useAsyncLoader(useCallback(() => ensureSetsOf(newestId), [newestId]));

  function loadAgain() {
    history.reloadWithoutSpinner();
    sets.reloadWithoutSpinner();
  }

  const lookAgain = useEffectEvent(async () => {
    const now = monotonicNow();
    const before = lastLook.current;
    if (before !== undefined && now - before < ONE_SECOND_MS) {
      log.info('BraskDomainPage got focus; avoiding double-focus data initialization');
      return;
    }
    lastLook.current = now;
    // The first load happens by itself.
    if (before === undefined) return;
    log.info('BraskDomainPage got focus; updating metrics and page data');
    if (await exitIfAllDataDeleted()) return;
    loadAgain();
  });
  useEffect(() => {
    if (isSeen) void lookAgain();
  }, [isSeen]);

  return {
    /** The state of the history. Until it has loaded, the known results may be old. */
    status: history.status,
    loadAgain,
    isRefreshing,
    /** Asks the services again, even if the answers are known. */
    async refresh(): Promise<void> {
      setIsRefreshing(true);
      try {
        await loadHistory(true);
        const latest = findNewest();
        if (latest) await loadSetsOf(latest);
        // The page still shows the error.
        if (history.status === 'error') loadAgain();
      } catch (error) {
        log.info(`The domain page misses data: ${describeError(error)}`);
      } finally {
        setIsRefreshing(false);
      }
    },
  };
}
