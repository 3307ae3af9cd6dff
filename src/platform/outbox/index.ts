export { clearForDeletion } from './clearForDeletion';
export { createNotesById } from './createNotesById';
export { createOutbox, NoCurrentPersonError } from './createOutbox';
export { createSender } from './createSender';
export { createRefusalRecord, type Refusal } from './createRefusalRecord';
export { removeOutboxes } from './removeOutboxes';
export { REFUSED_DAYS, Refusals, weighRefusal } from './weighRefusal';
export type { OutboxContents, OutboxItem } from './Outbox';
