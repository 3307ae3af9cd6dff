import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { Refusals, weighRefusal } from '#platform/outbox';

/** When the service said no to a scan, by its session. */
const refusedScans = createPersonRecord('bodyScanRefusals', v.record(v.string(), Refusals));

/** Only a "final" one may cost the scan. */
export type Refusal = 'first' | 'again' | 'final';

/** For a scan to which the service says no. */
export async function noteRefusal(sessionId: string): Promise<Refusal> {
  const { [sessionId]: noted, ...others } = (await refusedScans.read()) ?? {};
  const { refusedSince, isFinal } = weighRefusal(noted);
  await refusedScans.write(isFinal ? others : { ...others, [sessionId]: refusedSince });
  if (isFinal) return 'final';
  return noted === undefined ? 'first' : 'again';
}
