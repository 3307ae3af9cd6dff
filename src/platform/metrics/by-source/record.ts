// Metrics without a schema. They are recorded for the platform's service, with their source as the
// method.

import { describeError, Log, Network } from '#platform/utilities';

import { errorMetricName } from '../failures';
import { PLATFORM_SERVICE, StandardMetricNames, type Pivot } from '../MetricsSchema';
import { COUNTER_TYPE, recordMetric, type MetricRecord } from '../recordMetric';

export interface SourceMetric {
  type: MetricRecord['type'];
  source: string;
  name: string;
  value: number;
}

function recordWithPivots({ type, source, name, value }: SourceMetric, pivots: Pivot[]) {
  const serviceName = PLATFORM_SERVICE;
  recordMetric({ type, serviceName, methodName: source, metric: name, value, pivots });
}

export function record(metric: SourceMetric): void {
  recordWithPivots(metric, []);
}

async function networkPivots(): Promise<Pivot[]> {
  try {
    const { type, isInternetReachable } = await Network.getNetworkStatus();
    return [
      { key: 'NetworkType', getValue: () => type.name },
      { key: 'IsInternetReachable', getValue: () => isInternetReachable },
    ];
  } catch (error) {
    Log.warn('Metrics', `The network's status can't be read: ${describeError(error)}`);
    return [];
  }
}

/** Records a metric with the phone's kind of connection as pivots. This takes a moment. */
export function recordWithNetworkInfo(metric: SourceMetric): void {
  void networkPivots().then((pivots) => recordWithPivots(metric, pivots));
}

export function recordDuration(source: string, milliseconds: number, name: string): void {
  record({ type: 'Timer', source, name, value: milliseconds });
}

export function recordSuccessRate(source: string, value: 0 | 1): void {
  record({ type: COUNTER_TYPE, source, name: StandardMetricNames.SuccessRate, value });
}

/** Counts 1 under the error's code, or else its name. A text is used as its own name. */
export function recordError(source: string, error: unknown): void {
  record({ type: COUNTER_TYPE, source, name: errorMetricName(error), value: 1 });
}
