import type * as v from 'valibot';

import type { createRetryingStorage } from '#platform/utilities';

import type { Refusals } from './weighRefusal';

export interface OutboxItem<Content> {
  id: string;
  /**
   * The person to whom the item belongs. Send it with their token, and never the current person's,
   * who may change meanwhile.
   */
  personId: string;
  content: Content;
  /** When the service refused the item. The outbox stores this. */
  refusedSince?: Refusals;
}

/** All stored data of one person. */
export interface OutboxContents<Content, Notes> {
  /** The items, oldest first. */
  items: readonly OutboxItem<Content>[];
  /** Further data of the domain. It's changed in the same write as the items. */
  notes?: Notes;
}

export interface OutboxOptions<Content, Notes> {
  /**
   * The outbox's name. It's part of the storage key, so it has to be unique and must never change.
   */
  name: string;
  /**
   * The schema of the items' contents. Contents and notes are stored as JSON, and read with their
   * schemas.
   */
  content: v.GenericSchema<unknown, Content>;
  notes?: v.GenericSchema<unknown, Notes>;
  /**
   * How often `add` repeats a read that has failed. By default, it gives up after two retries, or
   * three seconds, because somebody may be waiting on a page.
   */
  readRetries?: number;
  /**
   * The storage, if the outbox takes over data from elsewhere, or changes together with it. With
   * the same storage for both, a full phone deletes neither copy before the other is written.
   */
  storage?: ReturnType<typeof createRetryingStorage>;
}

/**
 * Sends one item. If this resolves, the item is removed, unless the answer is "keep", which leaves
 * it for a later round. If it rejects, the item stays and the round ends. A kill may come between
 * sending and removing, so the service has to accept repeated items.
 *
 * If the service says that the item itself is wrong, answer "refused". A single refusal may be a
 * mistake, so the item is kept, and only given up as `weighRefusal` decides.
 *
 * If an item needs several calls, check `mayGoOn` between them, and answer "keep" if it is false.
 * This function may change the outbox, but must not wait for `send` or `stop`, which wait for it.
 */
export type Deliver<Content> = (
  item: OutboxItem<Content>,
  mayGoOn: () => Promise<boolean>,
) => Promise<'keep' | 'refused' | void>;

/**
 * An outbox. Its changes run one after another, and each resolves when it's written. A change that
 * a full phone can't write still counts: it's kept in memory, and tried again. Without a
 * `personId`, functions use the person who is current at the call, and reject with
 * `NoCurrentPersonError` when there is none.
 */
export interface Outbox<Content, Notes = never> {
  add: (content: Content, personId?: string) => Promise<OutboxItem<Content>>;
  read: (personId?: string) => Promise<OutboxContents<Content, Notes>>;
  /**
   * Makes any other change, in one write. `newItem` creates an item that `change` can put into the
   * list.
   */
  update: (
    change: (
      contents: OutboxContents<Content, Notes>,
      newItem: (content: Content) => OutboxItem<Content>,
    ) => OutboxContents<Content, Notes>,
    personId?: string,
  ) => Promise<void>;
  /** Removes items and notes. */
  clear: (personId?: string) => Promise<void>;
  /**
   * Whether the last change is only in memory, so that a kill would undo it. Check this before
   * another storage deletes its copy.
   */
  isInMemoryOnly: () => boolean;

  /**
   * Runs a round: passes on the current person's items, oldest first and one at a time, as long as
   * that person is current. Rounds run one after another. Answers how many items are left that
   * should be tried again soon: all except those that were refused in this round.
   */
  send: (deliver: Deliver<Content>) => Promise<{ waiting: number }>;
  /**
   * Stops sending until `resume`. Resolves when the running round has ended. Changes are still
   * written. `clearForDeletion` is `stop`, `clear`, and finally `resume`.
   */
  stop: () => Promise<void>;
  resume: () => void;
}
