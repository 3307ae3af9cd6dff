import { createMetrics } from '#platform/metrics';
import { ONE_HOUR_MS } from '#platform/utilities';
import { decorateAsyncNoLatencyOnBackground } from '#programs/base';

/** How long the catalog's answers count as fresh. */
export const statumCacheTtlMillis = ONE_HOUR_MS;

export const DaoRefreshMetrics = createMetrics({ serviceName: 'RiDezDaoRefresh' });

/** Records how a refresh goes: as such, for its caller, and by whether data was there before. */
export function measureRefresh(
  daoId: string,
  callerId: string,
  stateBefore: 'WARM' | 'COLD',
  refresh: () => Promise<void>,
): Promise<void> {
  const { recordCounter, timedFunctionAsync } = DaoRefreshMetrics;
  const ofCaller = `${daoId}.${callerId}`;
  const measured = decorateAsyncNoLatencyOnBackground(DaoRefreshMetrics, daoId)(refresh);
  const running = timedFunctionAsync(ofCaller, false)(measured)();

  // Counted directly, as the recorder's own decorator would log a failure three times.
  const count = (successRate: number) => () => {
    recordCounter(ofCaller, 'SuccessRate', successRate);
    recordCounter(`${daoId}.${stateBefore}`, 'SuccessRate', successRate);
  };
  running.then(count(1), count(0));
  return running;
}
