import { type ReactNode, useState } from 'react';

import { usePerfAnalysis } from '#platform/metrics';

import { DeferredFrameRendering, DeferredInteractionsRendering } from './DeferredRendering';
import { useDeferredInteractionsRendering } from './readiness';

/** Each part of the page is drawn "simple" first. What that leaves out is up to the page. */
export type RenderMode = 'simple' | 'complex';

interface DeferredPageRenderingProps {
  renderAboveTheFoldComponents: (mode: RenderMode) => ReactNode;
  renderBelowTheFoldComponents?: (mode: RenderMode) => ReactNode;
  /** What the lower part waits for: "interaction", unless given. */
  deferringMode?: 'interaction' | 'frame';
  /** The service under which both render times are recorded. */
  renderMetricName: string;
}

/** Draws what is seen without scrolling at once, and the rest of a heavy page afterwards. */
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

/** A component, so that the lower part's elements aren't even made before their time. */
function Part(props: { render: (mode: RenderMode) => ReactNode; isComplex: boolean }) {
  return props.render(props.isComplex ? 'complex' : 'simple');
}
