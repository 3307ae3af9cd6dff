export { clearForDeletion } from './clearForDeletion';
export { createOutbox, NoCurrentPersonError } from './createOutbox';
export { removeOutboxes } from './removeOutboxes';
export type { OutboxContents, OutboxItem } from './Outbox';
