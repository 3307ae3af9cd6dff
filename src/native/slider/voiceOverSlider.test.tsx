import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

interface Described {
  onAccessibilityAction?: (event: { nativeEvent: { actionName: string } }) => void;
}

const View = vi.hoisted(() => vi.fn<(props: Described) => null>(() => null));
vi.mock('react-native', async (load) => ({ ...(await load<object>()), View }));
vi.mock('@react-native-community/slider', () => ({ default: () => null }));

// The full file name imports the phone's version. Otherwise tests use the browser's.
import { NativeSlider } from './NativeSlider.tsx';

test('VoiceOver moves a slider in ten swipes, and each is completed', () => {
  simulatedPhone.platform.set('ios');
  const onSlidingComplete = vi.fn();
  const volume = { accessibilityLabel: 'Volume', minimumValue: 0, maximumValue: 100, step: 1 };
  render(<NativeSlider {...volume} value={95} onSlidingComplete={onSlidingComplete} />);

  const described = View.mock.lastCall?.[0];
  expect(described).toMatchObject({ accessible: true, role: 'slider' });
  for (const actionName of ['decrement', 'increment'])
    described?.onAccessibilityAction?.({ nativeEvent: { actionName } });
  expect(onSlidingComplete.mock.calls).toEqual([[85], [100]]);
});
