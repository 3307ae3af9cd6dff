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

/** What was to be written could not be read back. Nothing has changed. */
export const InvalidOutboxContentError = createCustomError('InvalidOutboxContentError');

const log = createLogger('Outbox');

/** Items and notes are parsed one by one, so that a broken one doesn't take the others with it. */
const StoredText = v.object({ items: v.array(v.unknown()), notes: v.optional(v.unknown()) });

const PREFIX = 'outbox:';

export const isOutboxOf = (key: string, personId: string): boolean =>
  key.startsWith(PREFIX) && key.endsWith(`:${personId}`);

const removals = new Set<(personId: string) => Promise<void>>();

/** Also what a full phone has in memory alone, and would write later. */
export async function removeFromOutboxes(personId: string): Promise<void> {
  await Promise.all(Array.from(removals, (remove) => remove(personId)));
}

/** The one text that an outbox keeps for each person. */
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
    // Better refused now, while the caller can still say so, than passed over at the next reading.
    if (!parseJson(text, SoundText)) {
      throw new InvalidOutboxContentError(`The outbox "${options.name}" can't keep that.`);
    }
    return storage.setItem(keyOf(personId), text);
  }

  return { read, write, isInMemoryOnly: () => storage.isBehind.getValue() };
}
