/*
 * Runs the ring on fake timers and reads the drawn strip back from the SVG. Animated.timing is
 * wrapped so that an animation ends only once its duration has passed on the fake clock. That lets
 * each test look at the ring before and after a turn, and check its resting place, its celebration
 * and its restart.
 */
import { act, render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { RivuzeAnimatedCircleV4, type RivuzeAnimatedCircleV4Props } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2 as colors } from '#ui/tokens';

const Celebration = ({ score }: { score: number }) => <RivuzeText>{`Hooray ${score}`}</RivuzeText>;

function Ring(props: Partial<RivuzeAnimatedCircleV4Props>) {
  return (
    <RivuzeAnimatedCircleV4
      type="activity"
      form="counter-ring"
      size={63}
      innerRingScore={75}
      scoreCelebrationAnimation={Celebration}
      {...props}
    />
  );
}

// By default, tests end every animation immediately. Here it ends after its duration.
beforeEach(() => {
  // The real timing function has to be read before the spy replaces it, or the mock would call
  // itself without end.
  vi.useFakeTimers();
  const { timing } = Animated;
  const spy = vi.spyOn(Animated, 'timing').mockImplementation((value, config) => {
    const animation = timing(value, config);
    let timer: ReturnType<typeof setTimeout>;
    return {
      ...animation,
      // The value doesn't move in between: it jumps to its target when the timer fires, and onEnd
      // runs then. Stopping earlier clears the timer, so onEnd isn't called.
      start: (onEnd) => void (timer = setTimeout(() => animation.start(onEnd), config.duration)),
      stop: () => clearTimeout(timer),
    };
  });
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => spy.mockRestore();
});

/**
 * act applies the state updates that the timers cause before the next check.
 */
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

/**
 * The dash pattern holds the drawn length and the full circumference, and their ratio is the
 * visible share. Undefined means that no strip is drawn, as at a score of 0.
 */
function readStrip() {
  const strip = screen.queryByTestId('score-ring-strip');
  if (!strip) return undefined;
  const [drawn = 0, whole = 1] = `${strip.getAttribute('stroke-dasharray')}`.split(',').map(Number);
  return { percent: Math.round((100 * drawn) / whole), color: strip.getAttribute('stroke') };
}

// Past a full turn the strip starts over in the next band's color: 150 fills the first activity
// band, and 200 shows 33 percent of the second.
test.each([
  ['activity', 0, undefined],
  ['activity', Number.NaN, undefined],
  ['activity', 75, { percent: 50, color: colors.tropical400 }],
  ['activity', 150, { percent: 100, color: colors.tropical400 }],
  ['activity', 200, { percent: 33, color: colors.brand600 }],
  ['activity', 400, { percent: 100, color: colors.brand600 }],
  ['brask', 85, { percent: 85, color: colors.tropical300 }],
  ['brask', 90, { percent: 90, color: colors.brand400 }],
  ['sleep', 120, { percent: 100, color: colors.space400 }],
] as const)('a ring of the type %s comes to rest at %d', async (type, score, strip) => {
  render(<Ring type={type} innerRingScore={score} />);
  await wait(2100);

  // The size of 63 is rounded down to a multiple of 4, hence the width of 60.
  expect(readStrip()).toEqual(strip);
  expect(document.querySelector('svg')?.getAttribute('width')).toBe('60');
});

// Rendering the same score again after 1000 ms must not start the wait anew, while a new score
// removes the celebration at once until its own turn ends.
test('celebrates at the end of each turn, even one that has no way to go', async () => {
  const { rerender } = render(<Ring innerRingScore={400} />);
  await wait(1000);
  rerender(<Ring innerRingScore={400} />);
  expect(screen.queryByText(/Hooray/)).toBeNull();
  await wait(1100);
  screen.getByText('Hooray 400');

  rerender(<Ring innerRingScore={500} />);
  expect(screen.queryByText(/Hooray/)).toBeNull();
  await wait(2100);
  screen.getByText('Hooray 500');
});

// The score stays the same, so only the key can cause the restart. It mounts a new strip, which
// has nothing to draw at first and then reaches 50 percent again.
test('a new key turns it again from the start', async () => {
  const { rerender } = render(<Ring resetAnimationInvalidationKey="Friday" />);
  await wait(900);

  rerender(<Ring resetAnimationInvalidationKey="Saturday" />);
  expect(readStrip()).toBeUndefined();
  await wait(900);
  expect(readStrip()?.percent).toBe(50);
});
