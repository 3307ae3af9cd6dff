import { createMetrics } from '#platform/metrics';
import { ONE_HOUR_MS } from '#platform/utilities';

/** How long the catalog's answers count as fresh. */
export const statumCacheTtlMillis = ONE_HOUR_MS;

/** By the clock, as a timer stands still while the phone sleeps. One that was set back ends it. */
export function isFresh(sinceEpochMillis: number, ttlMillis = statumCacheTtlMillis): boolean {
  const age = Date.now() - sinceEpochMillis;
  return age >= 0 && age < ttlMillis;
}

export const DaoRefreshMetrics = createMetrics({ serviceName: 'RiDezDaoRefresh' });
