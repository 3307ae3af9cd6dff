/*
 * Checks that a wait for the next summary gives null once the running sync ends, well before its
 * limit of 10 seconds.
 */
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { onChangeForSyncStateObservable as setSyncState } from '#connectivity/sync-state';
import { createRelativeTimeDay } from '#platform/relative-time';

import { waitForNextActivitySummaryData } from './waits';

test("the wait for a sync's summary ends with a sync that brings none", async () => {
  vi.useFakeTimers();
  const onEnd = vi.fn<(summary: unknown) => void>();
  setSyncState({ isSyncing: { type: 'Syncing', activity: [{ type: 'UIUpdateActivity' }] } });
  void waitForNextActivitySummaryData(createRelativeTimeDay(DateTime.now()), 10_000).then(onEnd);
  // One second in, the sync still runs, so the wait must be open.
  await vi.advanceTimersByTimeAsync(1000);
  expect(onEnd).not.toHaveBeenCalled();

  setSyncState({ isSyncing: { type: 'NotSyncing' } });
  // Moving by 0 ms lets the pending promises settle.
  await vi.advanceTimersByTimeAsync(0);

  expect(onEnd).toHaveBeenCalledWith(null);
});
