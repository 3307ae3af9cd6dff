/*
 * Builds the log entries, counters and timers that the sync machine hands out with a change;
 * nothing is sent here.
 */
import { uiSyncLogTag, type UISyncMessage } from '#connectivity/sync-state';

import type { LogEntry, SyncMetrics } from '../runtime/diagnostics';
import type { SyncState } from './SyncState';

export function logged(level: LogEntry['level'], message: string, tag = uiSyncLogTag): SyncMetrics {
  return { logs: [{ level, tag, message }] };
}

/** The metrics of a sync that ends with this message. `state` is the one before the message. */
export function createSyncMetrics(
  messageType: UISyncMessage['type'],
  { lastSyncTriggerTime: trigger }: SyncState,
  timestamp: number,
  outcome: 'Succeeded' | 'Failed',
  hasSkippedBand = false,
): SyncMetrics {
  const SuccessRate = Number(outcome === 'Succeeded');
  const Sync = {
    SuccessRate,
    [`${outcome}.${messageType}`]: 1,
    SkippedAccessory: Number(hasSkippedBand),
  };
  // Without a trigger there is no cause to count by and no start to measure from.
  if (!trigger) return { counters: { Sync } };

  // A trigger at 100 and an end at 900 give a time of 800.
  return {
    counters: { Sync, [`Sync.${trigger.cause}`]: { SuccessRate } },
    timers: { Sync: { Time: timestamp - trigger.timestamp } },
  };
}
