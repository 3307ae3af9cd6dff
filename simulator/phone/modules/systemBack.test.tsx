import { render } from '@testing-library/react';
import { Alert, BackHandler, Modal } from 'react-native';
import { expect, onTestFinished, test, vi } from 'vitest';

import { NativePcaPersonAuthentication, VideoPlayer } from '#native';
import { simulatedPhone } from '#simulator/phone';

const { alerts, appState, pinDialog, systemBack, videoPlayer } = simulatedPhone;

function addHandler(takesThePress: boolean) {
  const handler = vi.fn(() => takesThePress);
  const { remove } = BackHandler.addEventListener('hardwareBackPress', handler);
  onTestFinished(remove);
  return { handler, remove };
}

test('the latest handler is asked first, and a press that nobody takes leaves', () => {
  const [first, second, third] = [addHandler(false), addHandler(true), addHandler(false)];

  systemBack.press();
  expect([first, second, third].map(({ handler }) => handler.mock.calls.length)).toEqual([0, 1, 1]);
  expect(appState.current()).toBe('active');

  second.remove();
  systemBack.press();
  expect(appState.current()).toBe('background');
});

test('a modal takes the press while it is open', () => {
  const { handler } = addHandler(true);
  const onRequestClose = vi.fn();
  const { rerender } = render(<Modal onRequestClose={onRequestClose} />);

  systemBack.press();
  rerender(<Modal visible={false} onRequestClose={onRequestClose} />);
  systemBack.press();

  expect(onRequestClose).toHaveBeenCalledOnce();
  expect(handler).toHaveBeenCalledOnce();
});

test('an alert closes by its buttons, and by the back button only if it is cancelable', () => {
  const [onPress, onDismiss] = [vi.fn(), vi.fn()];
  Alert.alert('Hint', undefined, undefined, { cancelable: true, onDismiss });
  expect(alerts.current()).toEqual({ title: 'Hint', buttons: ['OK'] });
  systemBack.press();
  expect(onDismiss).toHaveBeenCalledOnce();

  Alert.alert('Update', 'It is required.', [{ text: 'Update now', onPress }]);
  systemBack.press();
  alerts.press('Update now');
  expect(onPress).toHaveBeenCalledOnce();
  expect(alerts.current()).toBeUndefined();
});

test("the phone's own film and its PIN dialog close first", async () => {
  simulatedPhone.reset({ signedIn: true });
  const { handler } = addHandler(true);
  void VideoPlayer.showFullscreenVideo('https://media.simulated.test/film.mp4');
  systemBack.press();
  const enrollment = NativePcaPersonAuthentication.initiatePinEnrollment();
  systemBack.press();

  expect([videoPlayer.isOpen(), pinDialog.isOpen()]).toEqual([false, false]);
  expect(handler).not.toHaveBeenCalled();
  await expect(enrollment).rejects.toMatchObject({ code: 'USER_CANCELLED' });
});

test('a killed application leaves neither handler nor alert', () => {
  const { handler } = addHandler(true);
  Alert.alert('Update');

  simulatedPhone.kill();
  systemBack.press();

  expect(alerts.count()).toBe(0);
  expect(handler).not.toHaveBeenCalled();
});
