import * as v from 'valibot';

import {
  createCustomError,
  createLogger,
  createRetryingStorage,
  filterMap,
  parseJson,
  readStoredJson,
} from '#platform/utilities';

import type { OutboxContents, OutboxOptions } from './Outbox';
import { Refusals } from './weighRefusal';

/** The new content could not be read back, so nothing was changed. */
export const InvalidOutboxContentError = createCustomError('InvalidOutboxContentError');

const log = createLogger('Outbox');

/**
 * The stored form. Items and notes are parsed separately, so that a broken one doesn't affect the
 * others.
 */
const StoredText = v.object({ items: v.array(v.unknown()), notes: v.optional(v.unknown()) });

const PREFIX = 'outbox:';

export const isOutboxOf = (key: string, personId: string): boolean =>
  key.startsWith(PREFIX) && key.endsWith(`:${personId}`);

const removals = new Set<(personId: string) => Promise<void>>();

/**
 * Deletes a person's data from all outboxes, including changes that a full phone only has in
 * memory.
 */
export async function removeFromOutboxes(personId: string): Promise<void> {
  await Promise.all(Array.from(removals, (remove) => remove(personId)));
}

/** Creates the storage of an outbox, with a single text for each person. */
export function createOutboxStorage<Content, Notes>(options: OutboxOptions<Content, Notes>) {
  const { storage = createRetryingStorage() } = options;
  const StoredItem = v.object({
    id: v.string(),
    content: options.content,
    refusedSince: v.optional(Refusals),
  });
  const StoredNotes = v.optional(options.notes ?? v.never());
  const SoundText = v.object({ items: v.array(StoredItem), notes: StoredNotes });

  const keyOf = (personId: string) => `${PREFIX}${options.name}:${personId}`;
  const remove = (personId: string) => storage.removeItem(keyOf(personId));
  removals.add(remove);

  function parsePart<Part>(schema: v.GenericSchema<unknown, Part>, stored: unknown) {
    const parsed = v.safeParse(schema, stored);
    if (parsed.success) return parsed.output;
    log.error(`Passing over an unreadable part of the outbox "${options.name}".`);
    return undefined;
  }

  async function read(personId: string): Promise<OutboxContents<Content, Notes>> {
    const stored = await readStoredJson(keyOf(personId), StoredText, storage);
    if (!stored) return { items: [] };

    const items = filterMap(stored.items, (item) => parsePart(StoredItem, item));
    return {
      items: items.map((item) => ({ ...item, personId })),
      notes: parsePart(StoredNotes, stored.notes),
    };
  }

  async function write(personId: string, { items, notes }: OutboxContents<Content, Notes>) {
    if (items.length === 0 && notes === undefined) return remove(personId);

    const text = JSON.stringify({
      items: items.map(({ id, content, refusedSince }) => ({ id, content, refusedSince })),
      notes,
    });
    // Invalid content is refused now, while the caller can still report it. Otherwise, it would be
    // skipped at the next read.
    if (!parseJson(text, SoundText)) {
      throw new InvalidOutboxContentError(`The outbox "${options.name}" can't keep that.`);
    }
    return storage.setItem(keyOf(personId), text);
  }

  return { read, write, isInMemoryOnly: () => storage.isBehind.getValue() };
}
