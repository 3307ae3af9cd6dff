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
  // They depend on the results.
  await recommendationActions.loadWorkoutDates();
}

/** The store knows what went wrong, and the sections tell of it. */
async function loadHistory(startsAnew = false): Promise<void> {
  await Promise.all([sessionDataActions.loadAllCorrectiveDates(), loadResults(startsAnew)]);
}

const findNewest = () => getState().braskDomain?.sessionDataResultsState.sessionDataResults?.[0];

/** Whether the sets that are known are this assessment's, with films that can still be played. */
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

/** Rejects if they're still missing. */
async function ensureSetsOf(newestId: string | undefined): Promise<void> {
  const newest = findNewest();
  if (!newest || newest.id !== newestId || hasSetsOf(newest)) return;
  await loadSetsOf(newest);
  if (!hasSetsOf(newest)) throw new Error("The newest assessment's exercises are missing");
}

/** Closes the page if all that it has shown was deleted elsewhere. Answers whether it did. */
function useExitIfAllDataDeleted(results: readonly SessionDataResult[] | undefined) {
  const page = usePageHandle();
  const hadResults = useRef(false);
  useEffect(() => {
    if (results) hadResults.current = true;
  }, [results]);

  return async () => {
    // Without any at first, they are only unknown yet.
    if (!hadResults.current || results || (await storedIsFirstTimeUser.read()) !== null) {
      return false;
    }
    log.info('Navigating user away from domain page because all data was deleted.');
    page.goBack();
    return true;
  };
}

/** The page opens with the newest assessment, whichever was looked at last. */
function useNewestFirst(): void {
  useLayoutEffect(() => {
    const newest = findNewest();
    if (newest) dispatch(getActionCreators().setSelectedSessionDataResult(newest));
  }, []);
}

/** Loads all that the page shows, whenever somebody looks at it anew. */
export function useDomainData(results: readonly SessionDataResult[] | undefined) {
  const isInFront = useIsPageFocused();
  const isSeen = useAppState() === 'active' && isInFront;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const lastSeen = useRef<number>(undefined);
  const exitIfAllDataDeleted = useExitIfAllDataDeleted(results);
  useNewestFirst();

  const history = useAsyncLoader(loadHistory);
  // It may also change while the page is in front: another one was deleted.
  const newestId = results?.[0]?.id;
  const sets = useAsyncLoader(useCallback(() => ensureSetsOf(newestId), [newestId]));

  function loadAgain() {
    history.reloadWithoutSpinner();
    sets.reloadWithoutSpinner();
  }

  const lookAgain = useEffectEvent(async () => {
    const before = lastSeen.current;
    lastSeen.current = monotonicNow();
    // At first, all loads by itself.
    if (before === undefined) return;
    if (lastSeen.current - before < ONE_SECOND_MS) {
      log.info('BraskDomainPage got focus; avoiding double-focus data initialization');
      return;
    }
    log.info('BraskDomainPage got focus; updating metrics and page data');
    if (await exitIfAllDataDeleted()) return;
    loadAgain();
  });
  useEffect(() => {
    if (isSeen) void lookAgain();
  }, [isSeen]);

  return {
    /** Of the history. What is known until then may be old. */
    status: history.status,
    loadAgain,
    isRefreshing,
    /** Asks the services, whatever is known. */
    async refresh(): Promise<void> {
      setIsRefreshing(true);
      try {
        await loadHistory(true);
        const latest = findNewest();
        if (latest) await loadSetsOf(latest);
        // The page still tells of the failure.
        if (history.status === 'error') loadAgain();
      } catch (error) {
        log.info(`The domain page misses data: ${describeError(error)}`);
      } finally {
        setIsRefreshing(false);
      }
    },
  };
}
