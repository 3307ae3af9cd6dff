import { readFileSync } from 'node:fs';

import { act, render } from '@testing-library/react';
import type { PropsWithChildren, ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

interface SliderEvents {
  onSlidingStart(value: number): void;
  onValueChange(value: number): void;
  onSlidingComplete(value: number): void;
}

interface ReaderEvents {
  onAccessibilityAction(event: { nativeEvent: { actionName: string } }): void;
}

const { Slider, View } = vi.hoisted(() => ({
  Slider: vi.fn<(props: SliderEvents) => ReactNode>(),
  View: vi.fn<(props: PropsWithChildren<ReaderEvents>) => ReactNode>(({ children }) => children),
}));

vi.mock('@react-native-community/slider', () => ({ default: Slider }));
vi.mock('react-native', async (load) => ({ ...(await load<object>()), View }));

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativeSlider } from './NativeSlider.tsx';

const onSlidingComplete = vi.fn();

function drawVolume(value: number) {
  const volume = { accessibilityLabel: 'Volume', minimumValue: 0, maximumValue: 100, step: 1 };
  render(<NativeSlider {...volume} value={value} onSlidingComplete={onSlidingComplete} />);
}

beforeEach(() => {
  vi.useFakeTimers();
  onSlidingComplete.mockClear();
});

test('what TalkBack or a key changes is completed too, and a finger may rest on the thumb', () => {
  drawVolume(40);
  const slider = Slider.mock.lastCall?.[0];
  slider?.onValueChange(45);
  slider?.onSlidingStart(45);
  slider?.onValueChange(60);
  vi.advanceTimersByTime(5000);
  slider?.onSlidingComplete(60);
  vi.advanceTimersByTime(5000);
  expect(onSlidingComplete.mock.calls).toEqual([[60]]);

  slider?.onValueChange(65);
  slider?.onValueChange(70);
  vi.advanceTimersByTime(5000);
  expect(onSlidingComplete.mock.calls).toEqual([[60], [70]]);
});

test('VoiceOver moves the view around the slider, from end to end in ten swipes', () => {
  simulatedPhone.platform.set('ios');
  drawVolume(75);
  const seeView = (props: object) => expect(View.mock.lastCall?.[0]).toMatchObject(props);
  seeView({ accessible: true, role: 'slider', 'aria-valuenow': 75 });

  for (const actionName of ['decrement', 'increment', 'increment', 'increment', 'increment']) {
    act(() => View.mock.lastCall?.[0].onAccessibilityAction({ nativeEvent: { actionName } }));
  }
  seeView({ 'aria-valuenow': 100 });
  vi.advanceTimersByTime(5000);
  expect(onSlidingComplete.mock.calls).toEqual([[100]]);
});

test("no gesture of the library's takes the finger from an iPhone's slider", () => {
  const path = 'node_modules/@react-native-community/slider/ios/RNCSliderComponentView.mm';
  expect(readFileSync(path, 'utf8')).not.toContain('UIPanGestureRecognizer');
});
