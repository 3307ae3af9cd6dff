import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

const drawn = vi.hoisted(() =>
  vi.fn<(props: Record<string, (value: number) => void>) => null>(() => null),
);
vi.mock('@react-native-community/slider', () => ({ default: drawn }));

import { NativeSlider } from './NativeSlider.tsx';

test('what a screen reader changes is completed, as the library only tells of a move', async () => {
  vi.useFakeTimers();
  const onSlidingComplete = vi.fn();
  render(
    <NativeSlider
      accessibilityLabel="Volume"
      minimumValue={0}
      maximumValue={100}
      value={40}
      onSlidingComplete={onSlidingComplete}
    />,
  );
  const events = drawn.mock.lastCall?.[0] ?? {};
  // A finger, in the order of both systems, and the iPhone's pan, whose first move precedes its start.
  events.onSlidingStart?.(40);
  events.onValueChange?.(50);
  events.onSlidingComplete?.(50);
  events.onValueChange?.(55);
  events.onSlidingStart?.(50);
  events.onValueChange?.(60);
  vi.advanceTimersByTime(5000);
  events.onSlidingComplete?.(60);
  vi.advanceTimersByTime(5000);
  expect(onSlidingComplete.mock.calls).toEqual([[50], [60]]);
  // VoiceOver and TalkBack: two swipes.
  events.onValueChange?.(70);
  events.onValueChange?.(80);
  vi.advanceTimersByTime(5000);
  expect(onSlidingComplete.mock.calls).toEqual([[50], [60], [80]]);
  vi.useRealTimers();
});
