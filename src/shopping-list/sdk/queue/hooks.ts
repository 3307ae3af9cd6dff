import type { QueueHooks } from './PressedChange';

/** What the shopping list's client does for the queue, from its construction on. */
export const hooks: QueueHooks = {
  mergeAmount: ({ name }) => ({ value: name }),
  onRefusedLater() {},
};

export function setQueueHooks(given: QueueHooks): void {
  Object.assign(hooks, given);
}
