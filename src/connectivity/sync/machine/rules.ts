// The types of the machine's rules.

import type { UISyncMessage } from '#connectivity/sync-state';
import type { Change, Rules } from '#platform/machine';

import type { SyncMetrics } from '../runtime/diagnostics';
import type { SyncEffect } from './effects';
import type { SyncState } from './SyncState';

export type MessageData = { [Message in UISyncMessage as Message['type']]: Message };

export interface SyncChange extends Change<SyncState, SyncEffect> {
  /** The metrics to record. */
  metrics?: SyncMetrics;
}

export type SyncRules = Rules<MessageData, SyncState, SyncChange>;

export type SyncRule<Type extends keyof MessageData> = Required<SyncRules>[Type];
