import { createPersonMemory } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { unfinishedDeletions } from '../keeping/unfinishedDeletions';
import type { VbmDailySummary } from '../records';
import { foldIntoDay } from './foldIntoDay';

const log = createLogger('VbmRecords');

/** By their ids. Another set after each deletion. */
export const deletedConversations = createPersonMemory<ReadonlySet<string>>(() => new Set());

export const noteDeletedConversations = (ids: readonly string[]): void =>
  deletedConversations.set(new Set([...deletedConversations.get(), ...ids]));

const recalled = createPersonMemory<{ asked?: Promise<void> }>(() => ({}));

/** The service may still have what was deleted before this start. It never rejects. */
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
 * A day that was told before the deletion, or by a service that doesn't know of it yet. Its figures
 * are then those of the conversations that are left.
 */
export function withoutDeleted(
  summary: VbmDailySummary,
  ids: ReadonlySet<string> = deletedConversations.get(),
): VbmDailySummary {
  const sessions = summary.sessions.filter(({ id }) => !ids.has(id));
  if (sessions.length === summary.sessions.length) return summary;
  return { sessions, dailyAggregation: foldIntoDay({}, sessions) };
}
