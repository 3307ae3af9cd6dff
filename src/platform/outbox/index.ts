export { clearForDeletion } from './clearForDeletion';
export { createOutbox, NoCurrentPersonError } from './createOutbox';
export { InvalidOutboxContentError } from './createOutboxStorage';
export { removeOutboxes } from './removeOutboxes';
export type { Outbox, OutboxContents, OutboxItem } from './Outbox';
