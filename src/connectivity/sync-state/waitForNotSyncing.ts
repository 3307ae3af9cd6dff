import { filter, firstValueFrom, map, timeout, of } from 'rxjs';

import { describeError } from '#platform/utilities';

import { getSyncStateObservable } from './syncStateObservable';
import { createWaitForNotSyncingMetricsRecorder } from './UISyncStateMetrics';

/**
 * Waits until no sync is running, or until the time is over. Never fails, and returns a line for
 * the caller's log.
 */
export async function waitForNotSyncing(timeoutMs: number, name: string): Promise<string> {
  const metrics = createWaitForNotSyncingMetricsRecorder(name);
  metrics.startLatencyTimer();

  try {
    const hasEnded = await firstValueFrom(
      getSyncStateObservable().pipe(
        // A silent sync counts as well.
        filter((state) => state?.isSyncing.type !== 'Syncing'),
        map(() => true),
        timeout({ first: timeoutMs, with: () => of(false) }),
      ),
    );
    metrics.recordComplete();
    metrics.recordSuccessRate(Number(hasEnded));
    return hasEnded ? 'NotSyncing' : `Still syncing after ${timeoutMs} ms`;
  } catch (error) {
    metrics.recordObservableError();
    return `Unknown: ${describeError(error)}`;
  }
}
