import * as v from 'valibot';

import { createOutbox } from '#platform/outbox';

/**
 * Deletions that the service may not have finished, or whose conversations it may still receive.
 * They outlast restart and sign-out, as conversations on the phone do.
 */
export const unfinishedDeletions = createOutbox({
  name: 'toneDeletions',
  /** The deletion of a single conversation. */
  content: v.object({ sessionId: v.string() }),
  /**
   * The deletion of all conversations, stored from the request until the phone's part has finished.
   */
  notes: v.object({ scope: v.picklist(['Verrin', 'All']), requestedAt: v.string() }),
});

/**
 * The time of each person's last erasure in this run. Conversations from before it may still be
 * under analysis.
 */
export const erasedUntil = new Map<string, string>();
