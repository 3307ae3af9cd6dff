import { useSyncExternalStore } from 'react';

import { createPersonMemory } from '#platform/authentication';

import type { VbmDailySummary } from '../records';
import { foldIntoDay } from '../sessions';
import { registerUIUpdateListener } from './uiUpdates';

/** Another set after each deletion. */
const deleted = createPersonMemory<ReadonlySet<string>>(() => new Set());

/** Draws anew after each deletion, which tells the same listeners as any news. */
export const useDeletedConversations = () =>
  useSyncExternalStore(registerUIUpdateListener, deleted.get);

export const noteDeletedConversation = (id: string): void =>
  deleted.set(new Set([...deleted.get(), id]));

/**
 * A day that was told before the deletion, or by a service that doesn't know of it yet. Its figures
 * are then those of the conversations that are left.
 */
export function withoutDeleted(
  summary: VbmDailySummary,
  ids: ReadonlySet<string> = deleted.get(),
): VbmDailySummary {
  const sessions = summary.sessions.filter(({ id }) => !ids.has(id));
  if (sessions.length === summary.sessions.length) return summary;
  return { sessions, dailyAggregation: foldIntoDay({}, sessions) };
}
