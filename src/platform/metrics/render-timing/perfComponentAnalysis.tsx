import {
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  type ComponentType,
} from 'react';

import { PageFocusContext } from '#platform/analytics';
import { monotonicNow } from '#platform/utilities';

import { createMetrics } from '../recorder/createMetrics';

const RENDERS = ['initialRender', 'updateRender'] as const;

/** A component of its own, so that a change of focus doesn't draw the measured screen again. */
function BlurListener({ onBlur }: { onBlur: () => void }): null {
  const isInFront = useContext(PageFocusContext);
  const wasInFront = useRef(isInFront);

  useEffect(() => {
    if (wasInFront.current && !isInFront) onBlur();
    wasInFront.current = isInFront;
  }, [isInFront, onBlur]);

  return null;
}

/**
 * Wraps a screen or a part of one. It records how long each of its renders takes, and how many
 * there were when its page loses the focus and when it goes away.
 */
export function perfComponentAnalysis(serviceName: string) {
  const { recordCounter, recordDuration } = createMetrics({
    serviceName,
    metrics: { PerfRenderTime: RENDERS, PerfRenderCount: RENDERS },
  });

  return <Props extends object>(Screen: ComponentType<Props>): ComponentType<Props> =>
    function MeasuredScreen(props) {
      const renderStartedAt = monotonicNow();
      const renders = useRef(0);
      const recordRenderCount = useCallback(
        () => recordCounter('PerfRenderCount', 'updateRender', renders.current),
        [],
      );

      useLayoutEffect(() => {
        const render = renders.current === 0 ? 'initialRender' : 'updateRender';
        renders.current += 1;
        recordDuration('PerfRenderTime', render, monotonicNow() - renderStartedAt);
      });
      useEffect(() => recordRenderCount, [recordRenderCount]);

      return (
        <>
          <BlurListener onBlur={recordRenderCount} />
          <Screen {...props} />
        </>
      );
    };
}
