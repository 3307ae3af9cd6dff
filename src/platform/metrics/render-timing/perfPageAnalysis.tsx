import { memo, useLayoutEffect, useRef, type FunctionComponent } from 'react';

import { monotonicNow } from '#platform/utilities';

import { createMetrics } from '../recorder/createMetrics';

const RENDERS = ['initialRender', 'updateRender'] as const;

/** For a page about one content: each time it's drawn counts, with the time that it took. */
export function perfPageAnalysis(serviceName: string) {
  const { recordCounter, recordDuration } = createMetrics({
    serviceName,
    metrics: { PerfRenderTime: RENDERS, PerfRenderCount: RENDERS },
  });

  return (Page: FunctionComponent) =>
    memo(function MeasuredPage() {
      const startedAt = monotonicNow();
      const isUpdate = useRef(false);
      useLayoutEffect(() => {
        const render = isUpdate.current ? 'updateRender' : 'initialRender';
        isUpdate.current = true;
        recordDuration('PerfRenderTime', render, monotonicNow() - startedAt);
        recordCounter('PerfRenderCount', render, 1);
      });
      return <Page />;
    });
}
