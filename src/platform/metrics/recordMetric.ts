import { NativeMetrics } from '#native';
import { BuildInfo, describeError, Log } from '#platform/utilities';

import type { Pivot } from './MetricsSchema';
import { processPivots } from './pivots';

export const COUNTER_TYPE = 'Counter';

export interface MetricRecord {
  type: typeof COUNTER_TYPE | 'Timer';
  serviceName: string;
  methodName: string;
  metric: string;
  /** The value: a count, 1 or 0 for a success, or milliseconds. */
  value: number;
  pivots?: readonly Pivot[];
}

/**
 * The service name for this build. Other builds than releases have their own, so that developers
 * and testers don't affect the figures.
 */
function serviceOfThisBuild(serviceName: string): string {
  return BuildInfo.isReleaseBuild() ? serviceName : `${serviceName}.${BuildInfo.getAppBuildType()}`;
}

/**
 * Sends a value to the phone. It never waits and never throws, because metrics must not break
 * anything.
 */
export function recordMetric(record: MetricRecord): void {
  const { type, serviceName, methodName, metric, value, pivots = [] } = record;
  try {
    NativeMetrics[type === COUNTER_TYPE ? 'recordCounter' : 'recordTimer'](
      serviceOfThisBuild(serviceName),
      methodName,
      metric,
      value,
      processPivots(pivots),
    );
  } catch (error) {
    Log.warn('Metrics', `${methodName} ${metric} was not recorded: ${describeError(error)}`);
  }
}
