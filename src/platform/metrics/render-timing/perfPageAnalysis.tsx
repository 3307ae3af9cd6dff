import { memo, useLayoutEffect, useRef, type FunctionComponent } from 'react';

import { monotonicNow } from '#platform/utilities';

import { createMetrics } from '../recorder/createMetrics';

const RENDERS = ['initialRender', 'updateRender'] as const;

/**
 * For a page about one content: it counts when it's first drawn and whenever one of its inputs has
 * changed, with the time that this took. `useInputs` reads them, and needn't return them.
 */
export function perfPageAnalysis(serviceName: string, useInputs: () => unknown = () => undefined) {
  const { recordCounter, recordDuration } = createMetrics({
    serviceName,
    metrics: { PerfRenderTime: RENDERS, PerfRenderCount: RENDERS },
  });

  return (Page: FunctionComponent) =>
    memo(function MeasuredPage() {
      const startedAt = monotonicNow();
      useInputs();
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
