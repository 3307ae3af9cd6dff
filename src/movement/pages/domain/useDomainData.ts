import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsPageFocused, usePageHandle } from '#core/navigation';
import { getState } from '#core/store';
import {
  describeError,
  monotonicNow,
  ONE_SECOND_MS,
  onInternetReachable,
  useAppState,
} from '#platform/utilities';

import { isPastExpiration } from '../../common/dates';
import { log } from '../../common/log';
import type { SessionDataResult } from '../../common/records';
import { storedIsFirstTimeUser } from '../../common/storedValues';
import { recommendationActions } from '../../domain/correctives';
import { sessionDataActions } from '../../domain/history';

interface LoadOptions {
  /** What the service has answered before is good enough. */
  fastCache: boolean;
  /** The list begins anew, with the newest assessment shown. */
  startsAnew?: boolean;
}

/** The store knows what went wrong, and the sections tell of it. */
const untilSettled = (load: Promise<unknown>) =>
  load.catch((error: unknown) => log.info(`The domain page misses data: ${describeError(error)}`));

async function loadResults({ fastCache, startsAnew = false }: LoadOptions): Promise<void> {
  await sessionDataActions.loadSessionDataResults({
    fastCache,
    updatesSelection: startsAnew,
    overwrites: startsAnew,
  });
  // They depend on the results.
  await recommendationActions.loadWorkoutDates({ fastCache });
}

async function loadHistory(options: LoadOptions): Promise<void> {
  await Promise.all([
    untilSettled(sessionDataActions.loadAllCorrectiveDates(options)),
    untilSettled(loadResults(options)),
  ]);
}

const findNewest = () => getState().braskDomain?.sessionDataResultsState.sessionDataResults?.[0];

/** Whether the sets that are known are this assessment's, with films that can still be played. */
function hasSetsOf({ sessionSummary }: SessionDataResult): boolean {
  const { recommendations, mediaState } = getState().braskDomain ?? {};
  const known = recommendations?.correctiveExercises?.map(({ id }) => id);
  const { recommendedSets } = sessionSummary;
  return (
    known?.length === recommendedSets.length &&
    recommendedSets.every(({ id }) => known.includes(id)) &&
    !recommendations?.correctiveExercisesError &&
    !mediaState?.correctiveExercisesMediaError &&
    !isPastExpiration(mediaState?.correctiveExercisesMediaExpiry)
  );
}

async function loadSetsOfNewest(): Promise<void> {
  const newest = findNewest();
  if (newest) await recommendationActions.loadCorrectiveExercisesAndMedia([newest]);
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

/** Loads all that the page shows, whenever somebody looks at it anew. */
export function useDomainData(results: readonly SessionDataResult[] | undefined) {
  const isInFront = useIsPageFocused();
  const isSeen = useAppState() === 'active' && isInFront;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const lastSeen = useRef(-Infinity);
  const exitIfAllDataDeleted = useExitIfAllDataDeleted(results);

  const loadWhatIsMissing = useEffectEvent(() => {
    const newest = findNewest();
    if (isSeen && !isRefreshing && newest && !hasSetsOf(newest)) void loadSetsOfNewest();
  });

  const load = useEffectEvent(async () => {
    const now = monotonicNow();
    if (now - lastSeen.current < ONE_SECOND_MS) {
      log.info('BraskDomainPage got focus; avoiding double-focus data initialization');
      return;
    }
    lastSeen.current = now;
    log.info('BraskDomainPage got focus; updating metrics and page data');
    if (await exitIfAllDataDeleted()) return;
    // Whoever has none yet may have taken their first one on another phone.
    await loadHistory({ fastCache: findNewest() !== undefined });
  });

  useEffect(() => {
    if (isSeen) void load();
  }, [isSeen]);

  // The newest assessment may also change while the page is in front: another one was deleted.
  const newestId = results?.[0]?.id;
  useEffect(() => loadWhatIsMissing(), [isSeen, newestId]);

  const loadAgain = useEffectEvent(() => {
    if (!isSeen) return;
    void loadHistory({ fastCache: true });
    loadWhatIsMissing();
  });
  useEffect(() => onInternetReachable(() => loadAgain()), []);

  return {
    isRefreshing,
    /** Asks the services, whatever is known. */
    async refresh(): Promise<void> {
      setIsRefreshing(true);
      try {
        await loadHistory({ fastCache: false, startsAnew: true });
        await loadSetsOfNewest();
      } finally {
        setIsRefreshing(false);
      }
    },
  };
}
