import { measureData } from '../metrics';
import { activeExperimentsDao, isWAIEnabledDao, withoutWaiting } from '../objects';
import { updateRecentCompletedLabs } from '../rules';

const CALLER = 'uiUpdateListener';

interface Waiter {
  resolve: (value: 'uiUpdateListenerComplete') => void;
}

let waiters: Waiter[] = [];

/** Registers a promise that the next update after a sync resolves. */
export function registerPromiseWaitingOnUIUpdateListener(waiter: Waiter): void {
  waiters.push(waiter);
}

const update = measureData('LabBandSyncUpdate')(async (): Promise<void> => {
  await Promise.all([
    // Data that was loaded right before the sync's end lacks what the sync has brought.
    activeExperimentsDao.catchUp(CALLER),
    updateRecentCompletedLabs(CALLER),
    isWAIEnabledDao.refreshDataFromCloud(CALLER),
  ]);
});

/**
 * Call this when new data of the band has reached the services. The sync doesn't wait for the
 * programs.
 */
export async function updateAfterSync(): Promise<void> {
  const waiting = waiters;
  waiters = [];
  for (const { resolve } of waiting) resolve('uiUpdateListenerComplete');
  withoutWaiting('Failed to retrieve updated labs after band sync', update());
}
