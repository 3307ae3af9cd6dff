import { type ReactNode, useState } from 'react';

import { usePerfAnalysis } from '#platform/metrics';

import { DeferredFrameRendering, DeferredInteractionsRendering } from './DeferredRendering';
import { useDeferredInteractionsRendering } from './readiness';

/**
 * How much of a page is drawn. Each part is "simple" first. The page decides what to leave out
 * then.
 */
export type RenderMode = 'simple' | 'complex';

interface DeferredPageRenderingProps {
  renderAboveTheFoldComponents: (mode: RenderMode) => ReactNode;
  renderBelowTheFoldComponents?: (mode: RenderMode) => ReactNode;
  /** What the lower part waits for. By default, it's "interaction". */
  deferringMode?: 'interaction' | 'frame';
  /** The service name of the metrics for both render times. */
  renderMetricName: string;
}

/** Draws the visible part of a page immediately, and the rest of a heavy page afterwards. */
export function DeferredPageRendering({
  renderAboveTheFoldComponents,
  renderBelowTheFoldComponents,
  deferringMode = 'interaction',
  renderMetricName,
}: DeferredPageRenderingProps) {
  const recordBelowTheFold = usePerfAnalysis({ renderMetricName });
  const [isBelowTheFoldDone, setIsBelowTheFoldDone] = useState(false);
  const isUpperPartComplex = useDeferredInteractionsRendering();
  const isLowerPartComplex = useDeferredInteractionsRendering(isBelowTheFoldDone);
  const Deferred =
    deferringMode === 'interaction' ? DeferredInteractionsRendering : DeferredFrameRendering;

  function finishBelowTheFold(elapsedMs: number) {
    recordBelowTheFold(elapsedMs);
    setIsBelowTheFoldDone(true);
  }

  return (
    <>
      <Part render={renderAboveTheFoldComponents} isComplex={isUpperPartComplex} />
      {renderBelowTheFoldComponents && (
        <Deferred onDeferringDone={finishBelowTheFold}>
          <Part render={renderBelowTheFoldComponents} isComplex={isLowerPartComplex} />
        </Deferred>
      )}
    </>
  );
}

/** This is a component, so that the lower part's elements aren't created too early. */
function Part(props: { render: (mode: RenderMode) => ReactNode; isComplex: boolean }) {
  return props.render(props.isComplex ? 'complex' : 'simple');
}
