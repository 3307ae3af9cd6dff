import { useState } from 'react';

import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError } from '#platform/utilities';

import { fetchMostRecentScans, populateAllSessions, useVbcScans } from '../../history';

const log = createLogger('VBC_HISTORY_PAGE');

const personPaging = createPersonMemory<{ promise?: Promise<unknown> }>(() => ({}));

/** Loads all scans, only once if two pages need them. */
async function loadAll(): Promise<unknown> {
  const paging = personPaging.get();
  paging.promise ??= populateAllSessions().finally(() => {
    paging.promise = undefined;
  });
  try {
    return await paging.promise;
  } catch (error) {
    // The scans were deleted meanwhile, so this loads what the cloud still has.
    if (error instanceof AnswerDroppedError) return loadAll();
    throw error;
  }
}

/** Gives the scans that are known so far, while older ones are still loading. */
export function useScanHistory() {
  const scans = useVbcScans();
  const { status, reload } = useAsyncLoader(loadAll);
  const [isRefreshing, setIsRefreshing] = useState(false);

  /** Loads the newest scans, which may be from another phone. */
  async function refresh() {
    setIsRefreshing(true);
    await fetchMostRecentScans().catch((error: unknown) =>
      log.error(`No newer scans have come: ${describeError(error)}`),
    );
    setIsRefreshing(false);
    reload();
  }

  return {
    scans,
    isComplete: status === 'success',
    hasFailed: status === 'error',
    reload,
    isRefreshing,
    refresh,
  };
}
