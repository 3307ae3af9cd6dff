import type * as v from 'valibot';

import type { createRetryingStorage } from '#platform/utilities';

import type { Refusals } from './weighRefusal';

export interface OutboxItem<Content> {
  id: string;
  /** Send with this person's token, never the current one's: the person may change meanwhile. */
  personId: string;
  content: Content;
  /** When its service said no to it. The outbox notes it. */
  refusedSince?: Refusals;
}

/** All that is written down for one person. */
export interface OutboxContents<Content, Notes> {
  /** Oldest first. */
  items: readonly OutboxItem<Content>[];
  /** What the domain keeps beside the items, and changes in one write with them. */
  notes?: Notes;
}

export interface OutboxOptions<Content, Notes> {
  /** Part of the storage key: no two outboxes have the same, and it never changes. */
  name: string;
  /** Contents and notes are kept as JSON, and read back through these. */
  content: v.GenericSchema<unknown, Content>;
  notes?: v.GenericSchema<unknown, Notes>;
  /**
   * For an outbox that takes over what is kept elsewhere, or changes with it. With one storage for
   * both, a full phone removes neither copy before the other is written.
   */
  storage?: ReturnType<typeof createRetryingStorage>;
}

/**
 * Sends one item. When it resolves the item is struck off, unless with "keep", which leaves it for
 * a later round. When it rejects the item stays and the round ends. A kill may come between
 * sending and striking off, so the service has to bear getting an item twice.
 *
 * Where the service says that the item itself is wrong, answer "refused": one no may be a mistake. It's
 * kept too, and given up only as `weighRefusal` says.
 *
 * One that takes several calls asks `mayGoOn` between them, and keeps its item at a no. It may
 * change the outbox, but must not wait for `send` or `stop`, which wait for it.
 */
export type Deliver<Content> = (
  item: OutboxItem<Content>,
  mayGoOn: () => Promise<boolean>,
) => Promise<'keep' | 'refused' | void>;

/**
 * Changes run one after another, and each resolves when it's written. What a full phone can't write
 * counts all the same: it's kept in memory, and tried again. Without a `personId` they mean who is
 * current at the call, and reject with `NoCurrentPersonError` when nobody is.
 */
export interface Outbox<Content, Notes = never> {
  add: (content: Content, personId?: string) => Promise<OutboxItem<Content>>;
  read: (personId?: string) => Promise<OutboxContents<Content, Notes>>;
  /** Any other change, in one write. `newItem` makes an item for `change` to put in the list. */
  update: (
    change: (
      contents: OutboxContents<Content, Notes>,
      newItem: (content: Content) => OutboxItem<Content>,
    ) => OutboxContents<Content, Notes>,
    personId?: string,
  ) => Promise<void>;
  /** Removes items and notes. */
  clear: (personId?: string) => Promise<void>;
  /** Whether a kill would undo the last change. Ask before another storage gives up its copy. */
  isInMemoryOnly: () => boolean;

  /**
   * A round: hands out the current person's items, oldest first and one at a time, for as long as
   * that person is current. Rounds run one after another. Answers how many items are left for which
   * another round soon is worthwhile: all but those that were refused in this one.
   */
  send: (deliver: Deliver<Content>) => Promise<{ waiting: number }>;
  /**
   * Resolves when what is under way has ended, and hands out nothing more until `resume`. Changes
   * are still written. `clearForDeletion` is `stop`, `clear`, and in the end `resume`.
   */
  stop: () => Promise<void>;
  resume: () => void;
}
