import { createPersonMemory } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { unfinishedDeletions } from '../keeping/unfinishedDeletions';
import type { VbmDailySummary } from '../records';
import { foldIntoDay } from './foldIntoDay';

const log = createLogger('VbmRecords');

/** The ids of deleted conversations. Each deletion creates another set. */
export const deletedConversations = createPersonMemory<ReadonlySet<string>>(() => new Set());

export const noteDeletedConversations = (ids: readonly string[]): void =>
  deletedConversations.set(new Set([...deletedConversations.get(), ...ids]));

const recalled = createPersonMemory<{ asked?: Promise<void> }>(() => ({}));

/**
 * Reads the deletions from before this start, because the service may still have those
 * conversations. It never rejects.
 */
export function recallDeletions(): Promise<void> {
  async function recall() {
    try {
      const { items } = await unfinishedDeletions.read();
      if (items.length > 0) noteDeletedConversations(items.map(({ content }) => content.sessionId));
    } catch (error) {
      log.warn(`It isn't known what was deleted: ${describeError(error)}`);
    }
  }
  return (recalled.get().asked ??= recall());
}

/**
 * Removes deleted conversations from a day that was read before the deletion, or from a service
 * that doesn't know of it yet. The day's figures are then those of the remaining conversations.
 */
export function withoutDeleted(
  summary: VbmDailySummary,
  ids: ReadonlySet<string> = deletedConversations.get(),
): VbmDailySummary {
  const sessions = summary.sessions.filter(({ id }) => !ids.has(id));
  if (sessions.length === summary.sessions.length) return summary;
  return { sessions, dailyAggregation: foldIntoDay({}, sessions) };
}
