import { DateTime } from 'luxon';
import * as v from 'valibot';

import { createMetrics, DECORATED_METRICS } from '#platform/metrics';

import { createPersonStore } from '../createPersonStore';

const { decorateAsync } = createMetrics({
  serviceName: 'NutritionTipModule',
  metrics: {
    getAllSeenTips: DECORATED_METRICS,
    hasTipBeenSeen: DECORATED_METRICS,
    storeTips: DECORATED_METRICS,
    getTipSeenDate: DECORATED_METRICS,
  },
});

/** The time when each tip was closed, by the tip's key. */
const store = createPersonStore('nutritionTips', v.record(v.string(), v.string()));

async function getTipSeenDate(tipKey: string): Promise<DateTime | null> {
  const seenAt = (await store.read())?.[tipKey];
  return seenAt === undefined ? null : DateTime.fromISO(seenAt);
}

/** Which tips the current person has closed. */
export const nutritionTipClient = {
  getAllSeenTips: decorateAsync('getAllSeenTips')(async (): Promise<readonly string[]> =>
    Object.keys((await store.read()) ?? {}),
  ),
  hasTipBeenSeen: decorateAsync('hasTipBeenSeen')(
    async (tipKey: string) => (await getTipSeenDate(tipKey)) !== null,
  ),
  getTipSeenDate: decorateAsync('getTipSeenDate')(getTipSeenDate),
  storeTips: decorateAsync('storeTips')((tipKey: string) =>
    store.change((seen) => ({ ...seen, [tipKey]: new Date().toISOString() })),
  ),
};

export const forgetTips = store.forget;
