export { clearForDeletion } from './clearForDeletion';
export { createOutbox, NoCurrentPersonError } from './createOutbox';
export { InvalidOutboxContentError } from './createOutboxStorage';
export type { Outbox, OutboxContents, OutboxItem } from './Outbox';
