import { Subject } from 'rxjs';

import { createRefusalRecord, type Refusal } from '#platform/outbox';

/** For a scan to which the service says no, by its session. */
const refusals = createRefusalRecord('bodyScanRefusals');
export const { isNoted: isRefused, forget: forgetRefusal } = refusals;

/** One more result is to come, or one may never. Those that have come are told by the history. */
export const awaitedResultsChanged = new Subject<void>();

export async function noteRefusal(sessionId: string): Promise<Refusal> {
  const refusal = await refusals.note(sessionId);
  if (refusal === 'first') awaitedResultsChanged.next();
  return refusal;
}
