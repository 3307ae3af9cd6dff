/*
 * Drives one simulated sync from running to ended under fake timers, and checks what a wait gives
 * before, at and after its end.
 */
import { NEVER } from 'rxjs';
import { expect, test, vi } from 'vitest';

import { onChangeForSyncStateObservable as setSyncState } from '#connectivity/sync-state';
import { sleep } from '#platform/utilities';

import { isSyncRunning, untilSyncEnds } from '../index';

test("a wait for a sync's figures ends with a sync that brings none", async () => {
  vi.useFakeTimers();
  const onEnd = vi.fn<(outcome: unknown) => void>();
  setSyncState({ isSyncing: { type: 'Syncing', activity: [{ type: 'UIUpdateActivity' }] } });
  expect(isSyncRunning()).toBe(true);

  const inTime = untilSyncEnds(sleep(500).then(() => 'figures'));
  // `NEVER` emits nothing and doesn't complete, so only the end of the sync can settle this wait.
  void untilSyncEnds(NEVER).then(onEnd);
  await vi.advanceTimersByTimeAsync(1000);
  expect(await inTime).toBe('figures');
  expect(onEnd).not.toHaveBeenCalled();

  setSyncState({ isSyncing: { type: 'NotSyncing' } });
  await vi.advanceTimersByTimeAsync(0);
  expect(onEnd).toHaveBeenCalledWith(null);
  // No timer is advanced here, so only an immediate end lets this resolve.
  expect(await untilSyncEnds(sleep(500))).toBeNull();
});
