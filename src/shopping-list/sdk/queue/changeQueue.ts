import type { AllLists, ListItem } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import type { PressedChange, QueueHooks } from './PressedChange';

// Not built yet.

/** Before anything is sent, once in each run. */
export function setQueueHooks(_hooks: QueueHooks): void {}

/**
 * Keeps what one press has changed, shows it at once, and sends it. Resolves with the items as they
 * are then: also when it's only kept for later. Rejects when it's undone.
 */
export async function changeItems(
  _changes: readonly PressedChange[],
  _eventName: string,
): Promise<ListItem[]> {
  throw new ListServiceError('unreachable');
}

/**
 * The service's lists with the waiting changes on top. Without a network those of the phone, and
 * if it has none, the service's error.
 */
export async function readLists(_recorder?: { record: () => void }): Promise<AllLists> {
  return new Map();
}

/** Sends what waits, now and at each new chance. For the life of the application. */
export function keepSendingChanges(): void {}

/** For a deletion of all data: the changes that wait, and the phone's copy of the lists. */
export async function deleteKeptLists(): Promise<void> {}
