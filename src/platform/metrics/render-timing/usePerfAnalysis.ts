import { useLayoutEffect, useState } from 'react';

import { monotonicNow } from '#platform/utilities';

import { createMetrics } from '../recorder/createMetrics';

function startTiming(serviceName: string) {
  const startedAt = monotonicNow();
  const { recordDuration } = createMetrics({
    serviceName,
    metrics: { RenderTime: ['aboveTheFold', 'belowTheFold'] },
  });

  return {
    recordAboveTheFold: () =>
      recordDuration('RenderTime', 'aboveTheFold', monotonicNow() - startedAt),
    recordBelowTheFold: (milliseconds: number) =>
      recordDuration('RenderTime', 'belowTheFold', milliseconds),
  };
}

/**
 * Measures a page that draws in two steps. It records the time of the first. The returned function,
 * which never changes, records that of the second.
 */
export function usePerfAnalysis(props: {
  renderMetricName: string;
}): (milliseconds: number) => void {
  const [timing] = useState(() => startTiming(props.renderMetricName));
  useLayoutEffect(() => timing.recordAboveTheFold(), [timing]);
  return timing.recordBelowTheFold;
}
