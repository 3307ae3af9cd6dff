import { createMetrics } from '#platform/metrics';
import { describeError, ONE_WEEK_MS, type persistentDebounce } from '#platform/utilities';

import { meshLineClient } from './client/meshLineClient';
import { collaborators, logError, type Collaborators } from './collaborators';

const LAST_WIPE_KEY = 'RivuzePlatform-clearMeshLineCache';

const metrics = createMetrics({
  serviceName: 'RivuzeMeshlineClient',
  metrics: { initialize: ['PersistentCacheCleared'] },
});

async function clearMeshLineCache(): Promise<void> {
  await meshLineClient.resetStore();
  metrics.recordCounter('initialize', 'PersistentCacheCleared');
}

/**
 * Clears the cache once a week. It never rejects, and answers a function that sets the reachability
 * flag.
 */
export async function initializeMeshLineClient(
  authentication: Collaborators['authentication'],
  logger: Collaborators['logger'],
  isInternetReachable: boolean,
  schedule: typeof persistentDebounce,
): Promise<(isInternetReachable: boolean) => void> {
  Object.assign(collaborators, { authentication, logger, isInternetReachable });

  metrics.startLatencyTimer('initialize');
  try {
    await schedule(clearMeshLineCache, ONE_WEEK_MS, LAST_WIPE_KEY)();
  } catch (error) {
    logError(`The weekly wipe of the cache failed: ${describeError(error)}`);
  }
  metrics.stopTimerAndRecordLatency('initialize');

  return (isReachable) => {
    collaborators.isInternetReachable = isReachable;
  };
}
