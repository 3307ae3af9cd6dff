import { act, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { DeferredFrameRendering, DeferredPageRendering, DeferredTimeRendering } from '#ui/layout';

beforeEach(() => void vi.useFakeTimers());

/** Collects what is drawn at first, and after each of the next frames. */
function film(frames: number) {
  const drawn = [document.body.textContent];
  for (let frame = 0; frame < frames; frame += 1) {
    act(() => void vi.advanceTimersToNextFrame());
    drawn.push(document.body.textContent);
  }
  return drawn;
}

test('children come after their frames, and the wait is reported once', () => {
  const onDone = vi.fn();
  const deferred = () => (
    <DeferredFrameRendering delayFrames={3} onDeferringDone={(elapsed) => onDone(elapsed)}>
      a
    </DeferredFrameRendering>
  );
  const { rerender } = render(deferred());

  expect(film(3)).toEqual(['', '', '', 'a']);
  rerender(deferred());
  expect(onDone.mock.calls).toEqual([[48]]);
});

test('in gradual mode a list comes child by child, and a single child at once', () => {
  const onDone = vi.fn();
  render(
    <>
      <DeferredTimeRendering delayMs={5000} gradualDeferringDelayMs={100}>
        <b>!</b>
      </DeferredTimeRendering>
      <DeferredFrameRendering
        delayFrames={1}
        gradualDeferringDelayFrames={2}
        onDeferringDone={onDone}
      >
        <b>a</b>
        <b>b</b>
        <b>c</b>
      </DeferredFrameRendering>
    </>,
  );

  expect(film(5)).toEqual(['!', '!a', '!a', '!ab', '!ab', '!abc']);
  expect(onDone).not.toHaveBeenCalled();
});

test.each(['interaction', 'frame'] as const)('a page is drawn in steps: %s', (deferringMode) => {
  const renderLower = vi.fn((mode: string) => ` lower ${mode}`);
  render(
    <DeferredPageRendering
      renderMetricName="Sleep"
      deferringMode={deferringMode}
      renderAboveTheFoldComponents={(mode) => `upper ${mode}`}
      renderBelowTheFoldComponents={renderLower}
    />,
  );
  expect(renderLower).not.toHaveBeenCalled();

  expect(film(2)).toEqual([
    'upper simple',
    'upper complex lower simple',
    'upper complex lower complex',
  ]);
  expect(simulatedPhone.metrics.list('RenderTime').map(({ metric }) => metric)).toEqual([
    'aboveTheFold',
    'belowTheFold',
  ]);
});
