import { memo, useLayoutEffect, useRef, type FunctionComponent } from 'react';

import { monotonicNow } from '#platform/utilities';

import { createMetrics } from '../recorder/createMetrics';

const RENDERS = ['initialRender', 'updateRender'] as const;

/**
 * Measures a page about one content. It counts the first draw and each one after a change of its
 * inputs, with the time that this took. `useInputs` reads the inputs, and needn't return them.
 */
export function perfPageAnalysis(serviceName: string, useInputs: () => unknown) {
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
