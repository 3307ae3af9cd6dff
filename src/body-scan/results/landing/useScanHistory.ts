import { useState } from 'react';

import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { useAsyncLoader } from '#platform/loading';
import { createLogger, describeError } from '#platform/utilities';

import { fetchMostRecentScans, populateAllSessions, useVbcScans } from '../../history';

const log = createLogger('VBC_HISTORY_PAGE');

const personPaging = createPersonMemory<{ promise?: Promise<unknown> }>(() => ({}));

/** Two pages that need the scans bring them once. */
async function loadAll(): Promise<unknown> {
  const paging = personPaging.get();
  paging.promise ??= populateAllSessions().finally(() => {
    paging.promise = undefined;
  });
  try {
    return await paging.promise;
  } catch (error) {
    // The scans were deleted meanwhile. What the cloud still has comes with the next answer.
    if (error instanceof AnswerDroppedError) return loadAll();
    throw error;
  }
}

/** The scans known so far, while the older ones come behind them. */
export function useScanHistory() {
  const scans = useVbcScans();
  const { status, reload } = useAsyncLoader(loadAll);
  const [isRefreshing, setIsRefreshing] = useState(false);

  /** Also asks for what another phone has added. */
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
