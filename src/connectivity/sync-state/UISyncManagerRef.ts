import { describeError, Log } from '#platform/utilities';

import type { UISyncMessage } from './messages';
import type { UISyncState } from './UISyncState';

export const uiSyncLogTag = 'UISyncManager';

export interface StateManager<State, Message> {
  /**
   * Applies the message before it returns, or right after the one that is being applied. Settles
   * when the message's effects have been performed.
   */
  send: (message: Message) => Promise<void>;
  /** Answers the function that ends the subscription. */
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

/** Runs the callback at once if there is a manager, else when it's announced. Never throws. */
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
