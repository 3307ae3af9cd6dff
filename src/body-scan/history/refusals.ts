import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { ONE_DAY_MS } from '#platform/utilities';

/** When the service first said no to a scan, in milliseconds, by its session. */
const refusedScans = createPersonRecord('bodyScanRefusals', v.record(v.string(), v.number()));

/** Only a "final" one may cost the scan. */
export type Refusal = 'first' | 'again' | 'final';

/**
 * For a scan to which the service says no. It's somebody's only copy, and one answer may be wrong: a
 * second one, a day later, has to agree.
 */
export async function noteRefusal(sessionId: string): Promise<Refusal> {
  const { [sessionId]: noted, ...others } = (await refusedScans.read()) ?? {};
  const now = Date.now();
  // The phone's clock may have been fast.
  const since = Math.min(noted ?? now, now);
  const isFinal = now - since >= ONE_DAY_MS;
  await refusedScans.write(isFinal ? others : { ...others, [sessionId]: since });
  if (isFinal) return 'final';
  return noted === undefined ? 'first' : 'again';
}
