/*
 * Checks the times and counts recorded for a screen that is drawn repeatedly and for a page that
 * draws in two steps. The measured code moves the held clock while it renders, so the times are
 * exact.
 */
import { render, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';

import { PageFocusContext } from '#platform/analytics';

import { perfComponentAnalysis, usePerfAnalysis } from '../index';
import { holdClock, recorded } from '../metrics.fixtures';

test('a screen records each render, and their number when it loses the focus and goes away', () => {
  const pass = holdClock();
  const Screen = perfComponentAnalysis('Browse')(({ takes }: { takes: number }) => {
    pass(takes);
    return null;
  });
  const onPage = (isInFront: boolean, screen: ReactNode) => (
    <PageFocusContext value={isInFront}>{screen}</PageFocusContext>
  );
  // Reusing one element lets React skip the screen when only the focus changes, so no fourth draw
  // is recorded.
  const last = <Screen takes={2} />;

  const { rerender, unmount } = render(onPage(false, <Screen takes={30} />));
  rerender(onPage(true, <Screen takes={4} />));
  rerender(onPage(true, last));
  rerender(onPage(false, last));

  expect(recorded()).toEqual([
    'PerfRenderTime initialRender 30',
    'PerfRenderTime updateRender 4',
    'PerfRenderTime updateRender 2',
    'PerfRenderCount updateRender 3',
  ]);

  unmount();
  // The count isn't reset when the focus is lost, so removal reports the same total of 3.
  expect(recorded().slice(4)).toEqual(['PerfRenderCount updateRender 3']);
});

test('a deferred page records its first step once, and its second when told', () => {
  const pass = holdClock();
  const { result, rerender } = renderHook(() => {
    const recordBelowTheFold = usePerfAnalysis({ renderMetricName: 'SleepPage' });
    pass(8);
    return recordBelowTheFold;
  });
  const first = result.current;

  // This render also takes 8, but the first step was already recorded and isn't repeated.
  rerender();
  result.current(120);

  expect(result.current).toBe(first);
  expect(recorded()).toEqual(['RenderTime aboveTheFold 8', 'RenderTime belowTheFold 120']);
});
