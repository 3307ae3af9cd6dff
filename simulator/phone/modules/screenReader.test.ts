import { AccessibilityInfo } from 'react-native';
import { expect, test, vi } from 'vitest';

// Loading this connects a run of the application.
import '#native';

import { simulatedPhone } from '../simulatedPhone';

const { screenReader } = simulatedPhone;

test('the application learns of the screen reader, and speaks by it', async () => {
  const listener = vi.fn<(isOn: boolean) => void>();
  const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
  expect(await AccessibilityInfo.isScreenReaderEnabled()).toBe(false);

  screenReader.turn('on');
  expect(await AccessibilityInfo.isScreenReaderEnabled()).toBe(true);
  AccessibilityInfo.announceForAccessibility('Please wait');
  subscription.remove();
  screenReader.turn('off');

  expect(screenReader.announcements()).toEqual(['Please wait']);
  expect(listener.mock.calls).toEqual([[true]]);
});
