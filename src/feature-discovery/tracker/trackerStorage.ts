import * as v from 'valibot';

import { createSerialQueue, retry, RivuzePersistentStorage } from '#platform/utilities';

import { attempt, log } from '../telemetry';
import {
  defaultFeatureDiscoveryTracker,
  TrackerSchema,
  type FeatureDiscoveryTracker,
} from './FeatureDiscoveryTracker';

const featureDiscoveryTrackerStorageKey = 'featureDiscoveryTracker';

const inTurn = createSerialQueue();

function readStoredTracker(): Promise<FeatureDiscoveryTracker | undefined> {
  return attempt(
    'getFeatureDiscoveryTrackerFromAsyncStorage',
    'Encountered error loading featureDiscoveryTracker state from RivuzePersistentStorage:',
    async () => {
      // A short failure of the storage is waited out: a change would then overwrite the tracker, which
      // alone knows the notices that are still to be withdrawn.
      const text = await retry(
        () => RivuzePersistentStorage.getItem(featureDiscoveryTrackerStorageKey),
        { retries: 2 },
      );
      return text ? v.parse(TrackerSchema, JSON.parse(text)) : undefined;
    },
  );
}

/** Reads the tracker. Never rejects: unreadable parts have their default. */
export async function getFeatureDiscoveryTrackerFromAsyncStorage(): Promise<FeatureDiscoveryTracker> {
  return { ...defaultFeatureDiscoveryTracker, ...(await readStoredTracker()) };
}

/**
 * Runs a change after all earlier ones, with the tracker as they have left it. The caller's copy
 * may be outdated, so it's only used for fields that the stored one doesn't have.
 */
export function changeTracker<Result>(
  change: (tracker: FeatureDiscoveryTracker) => Promise<Result>,
  callersCopy?: FeatureDiscoveryTracker,
): Promise<Result> {
  return inTurn(async () =>
    change({ ...defaultFeatureDiscoveryTracker, ...callersCopy, ...(await readStoredTracker()) }),
  );
}

export async function saveFeatureDiscoveryTrackerToAsyncStorage(
  tracker: FeatureDiscoveryTracker,
): Promise<void> {
  const text = JSON.stringify(tracker);
  log.debug(`saveFeatureDiscoveryTrackerToAsyncStorage: ${text}`);
  await attempt(
    'saveFeatureDiscoveryTrackerToAsyncStorage',
    'Encountered error saving featureDiscoveryTracker state to RivuzePersistentStorage:',
    () => RivuzePersistentStorage.setItem(featureDiscoveryTrackerStorageKey, text),
  );
}

export async function clearFeatureDiscoveryTrackerFromAsyncStorage(): Promise<void> {
  log.debug('Running clearFeatureDiscoveryTrackerFromAsyncStorage');
  await attempt(
    'clearFeatureDiscoveryTrackerFromAsyncStorage',
    'Encountered error clearing featureDiscoveryTracker state from RivuzePersistentStorage:',
    () => RivuzePersistentStorage.removeItem(featureDiscoveryTrackerStorageKey),
  );
}
