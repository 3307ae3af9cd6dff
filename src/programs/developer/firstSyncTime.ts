import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/** In epoch milliseconds, as decimal text. */
const record = createPersonRecord('lab-first-synced-time', v.pipe(v.string(), v.digits()));

export const setFirstSyncTimeMillis = (time: number): Promise<void> => record.write(String(time));

/** The first time that anybody asks counts. */
export async function getFirstSyncTimeMillis(): Promise<number> {
  const stored = await record.read();
  if (stored !== null) return Number(stored);
  const now = Date.now();
  await setFirstSyncTimeMillis(now);
  return now;
}
