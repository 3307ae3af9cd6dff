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

/**
 * Calls back when the page loses the focus. It's a separate component, so that a change of focus
 * doesn't redraw the measured screen.
 */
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
 * Wraps a screen or a part of one. It records how long each of its draws takes, and how many there
 * were when its page loses the focus and when it's removed.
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
