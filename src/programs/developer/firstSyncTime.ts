import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/** The time in epoch milliseconds, as decimal text. */
const record = createPersonRecord('lab-first-synced-time', v.pipe(v.string(), v.digits()));

export const setFirstSyncTimeMillis = (time: number): Promise<void> => record.write(String(time));

/** Gives when anybody first asked for this time, which is stored then. */
export async function getFirstSyncTimeMillis(): Promise<number> {
  const stored = await record.read();
  if (stored !== null) return Number(stored);
  const now = Date.now();
  await setFirstSyncTimeMillis(now);
  return now;
}
