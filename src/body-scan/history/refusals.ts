import { Subject } from 'rxjs';

import { createRefusalRecord, type Refusal } from '#platform/outbox';

/** Counts the service's refusals of a scan, by its session. */
const refusals = createRefusalRecord('bodyScanRefusals');
export const { isNoted: isRefused, forget: forgetRefusal } = refusals;

/**
 * Emits when another result is to come, or one never will. Results that have come are in the
 * history.
 */
export const awaitedResultsChanged = new Subject<void>();

export async function noteRefusal(sessionId: string): Promise<Refusal> {
  const refusal = await refusals.note(sessionId);
  if (refusal === 'first') awaitedResultsChanged.next();
  return refusal;
}
