import { describeError, Log } from '#platform/utilities';

import type { UISyncMessage } from './messages';
import type { UISyncState } from './UISyncState';

export const uiSyncLogTag = 'UISyncManager';

export interface StateManager<State, Message> {
  /**
   * Sends a message. It's applied before this returns, or right after the one that is being
   * applied. Resolves when the message's effects have been performed.
   */
  send: (message: Message) => Promise<void>;
  /** Follows the state. Returns a function that ends it. */
  onChange: (listener: (state: State) => void) => () => void;
  getState: () => State;
}

export type UISyncManager = StateManager<UISyncState, UISyncMessage>;

type ManagerCallback = (manager: UISyncManager) => unknown;

let announced: UISyncManager | undefined;
const waiting: ManagerCallback[] = [];

async function run(callback: ManagerCallback, manager: UISyncManager) {
  try {
    await callback(manager);
  } catch (error) {
    Log.error(uiSyncLogTag, `A callback of the manager failed: ${describeError(error)}`);
  }
}

/**
 * Calls back with the manager: at once if there is one, or else when it's announced. Never throws.
 */
export function registerForSyncManager(callback: ManagerCallback): void {
  if (announced) void run(callback, announced);
  else waiting.push(callback);
}

export const UISyncManagerRef = {
  initialized: (): boolean => announced !== undefined,

  notifyManagerListeners(manager: UISyncManager): void {
    announced = manager;
    for (const callback of waiting.splice(0)) void run(callback, manager);
  },
};
