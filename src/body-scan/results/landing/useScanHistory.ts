import { useEffect, useEffectEvent, useState } from 'react';

import {
  AnswerDroppedError,
  createPersonMemory,
  subscribeToPersonChange,
} from '#platform/authentication';
import {
  createLogger,
  describeError,
  isKnownToBeOffline,
  onInternetReachable,
} from '#platform/utilities';
import type { NetworkErrorType } from '#ui/pages';

import { fetchMostRecentScans, populateAllSessions, useVbcScans } from '../../history';

const log = createLogger('VBC_HISTORY_PAGE');

type Outcome = 'complete' | NetworkErrorType;

const personPaging = createPersonMemory<{ promise?: Promise<unknown> }>(() => ({}));

/** Two pages that need the scans bring them once. */
function loadAll(): Promise<unknown> {
  const paging = personPaging.get();
  paging.promise ??= populateAllSessions().finally(() => {
    paging.promise = undefined;
  });
  return paging.promise;
}

async function outcomeOf(load: () => Promise<unknown>): Promise<Outcome> {
  try {
    await load();
    return 'complete';
  } catch (error) {
    // The scans were deleted meanwhile. What the cloud still has comes with the next answer.
    if (error instanceof AnswerDroppedError) return outcomeOf(load);
    log.error(`The history didn't load: ${describeError(error)}`);
    return (await isKnownToBeOffline()) ? 'ConnectionError' : 'GenericError';
  }
}

/** The scans known so far, while the older ones come behind them. */
export function useScanHistory() {
  const scans = useVbcScans();
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome>();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const errorType = outcome === 'complete' ? undefined : outcome;

  useEffect(() => {
    let isAwaited = true;
    void outcomeOf(loadAll).then((next) => isAwaited && setOutcome(next));
    return () => {
      isAwaited = false;
    };
  }, [attempt]);

  function loadAgain() {
    setOutcome(undefined);
    setAttempt((last) => last + 1);
  }
  const loadWhatFailed = useEffectEvent(() => {
    if (errorType) loadAgain();
  });
  useEffect(() => onInternetReachable(() => loadWhatFailed()), []);
  useEffect(() => subscribeToPersonChange(loadAgain), []);

  /** Also asks for what another phone has added. */
  async function refresh() {
    setIsRefreshing(true);
    await outcomeOf(fetchMostRecentScans);
    setIsRefreshing(false);
    loadAgain();
  }

  return { scans, isComplete: outcome === 'complete', errorType, loadAgain, isRefreshing, refresh };
}
