import type { MetricPivots, MetricsModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const METRICS_KEPT = 5000;

export interface RecordedMetric {
  type: 'Counter' | 'Timer';
  /** The name as it arrived: outside release builds it ends in a point and the build type. */
  serviceName: string;
  methodName: string;
  metric: string;
  value: number;
  pivots: MetricPivots;
}

/**
 * The recorded metrics. The list is changed in place, because a start records hundreds, so it must
 * not be handed out.
 */
const recorded = simulatedState<RecordedMetric[]>('phone.metrics', () => [], { fleeting: true });

function keepAs(type: RecordedMetric['type']): MetricsModule['recordCounter'] {
  return (serviceName, methodName, metric, value, pivots) => {
    const all = recorded.get();
    all.push({ type, serviceName, methodName, metric, value, pivots });
    if (all.length > 2 * METRICS_KEPT) all.splice(0, METRICS_KEPT);
    recorded.set(all);
  };
}

/** Records a timer. Modules that record on their own use it too. */
export const recordTimer = keepAs('Timer');

simulateModule<MetricsModule>(
  'Metrics',
  { recordCounter: keepAs('Counter'), recordTimer },
  { takesNoSteps: true },
);

/** All metrics or those of one method, oldest first. */
function list(methodName?: string): RecordedMetric[] {
  const latest = recorded.get().slice(-METRICS_KEPT);
  return latest.filter((one) => methodName === undefined || one.methodName === methodName);
}

export const metrics = {
  list,
  /**
   * The values of one metric of a method: `values('SubmitCode', 'SuccessRate')` may be `[0, 1]`.
   */
  values: (methodName: string, metric: string) =>
    list(methodName).flatMap((one) => (one.metric === metric ? [one.value] : [])),
  clear: () => recorded.set([]),
};
