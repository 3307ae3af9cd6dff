import { createMetrics } from '#platform/metrics';
import { ONE_HOUR_MS } from '#platform/utilities';
import { decorateAsyncNoLatencyOnBackground } from '#programs/base';

/** How long the catalog's answers count as fresh. */
export const statumCacheTtlMillis = ONE_HOUR_MS;

/** By the clock, as a timer stands still while the phone sleeps. One that was set back ends it. */
export function isFresh(sinceEpochMillis: number, ttlMillis = statumCacheTtlMillis): boolean {
  const age = Date.now() - sinceEpochMillis;
  return age >= 0 && age < ttlMillis;
}

export const DaoRefreshMetrics = createMetrics({ serviceName: 'RiDezDaoRefresh' });

const measure = (method: string) => decorateAsyncNoLatencyOnBackground(DaoRefreshMetrics, method);

/** Records how a refresh goes: as such, for its caller, and by whether data was there before. */
export function measureRefresh(
  daoId: string,
  callerId: string,
  stateBefore: 'WARM' | 'COLD',
  refresh: () => Promise<void>,
): Promise<void> {
  const measured = measure(`${daoId}.${callerId}`)(measure(daoId)(refresh));
  return DaoRefreshMetrics.successRateFunctionAsync(`${daoId}.${stateBefore}`)(measured)();
}
