// What the table is made of.

import type { UISyncMessage } from '#connectivity/sync-state';

import type { SyncMetrics } from '../runtime/diagnostics';
import type { SyncEffect } from './effects';
import type { SyncState } from './SyncState';

export type MessageType = UISyncMessage['type'];

export type MessageOf<Type extends MessageType = MessageType> = {
  [Each in Type]: { type: Each } & Extract<UISyncMessage, { type: Each }>;
}[Type];

/** What a message comes to: what is set, what is to be done, and what is recorded. */
export interface Change {
  set?: Partial<SyncState>;
  effects?: readonly SyncEffect[];
  metrics?: SyncMetrics;
}

export const NOTHING: Change = {};

export type Rule<Type extends MessageType> = (state: SyncState, message: MessageOf<Type>) => Change;

export type Rules = { [Type in MessageType]?: Rule<Type> };
