import * as v from 'valibot';

import { createOutbox } from '#platform/outbox';

/**
 * What a person has deleted and the service may still have, or may still get. It outlasts restart
 * and sign-out, as their conversations on the phone do.
 */
export const unfinishedDeletions = createOutbox({
  name: 'toneDeletions',
  /** A single conversation. */
  content: v.object({ sessionId: v.string() }),
  /** All of them: from the moment at which this was asked for until the phone's part is through. */
  notes: v.object({ scope: v.picklist(['Verrin', 'All']), requestedAt: v.string() }),
});

/** By person, until when this run has erased all conversations: one may still be under analysis. */
export const erasedUntil = new Map<string, string>();
