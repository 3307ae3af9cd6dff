import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { lastSyncErrorStringIdBehaviorSubject } from '#connectivity/sync-state';
import { simulatedPhone } from '#simulator/phone';
import {
  BluetoothPermissionDeniedBanner,
  BluetoothPermissionsErrorModal,
  BluetoothPermissionsPrimerModal,
  MediaControlsErrorModal,
  MediaControlsPrimerModal,
  permissionsGrantedForNotificationListener,
  permissionsGrantedForPhoneCalls,
  PhoneCallsErrorModal,
  PhoneCallsPrimerModal,
} from '#ui/permissions';

const { appState, permissions, steps } = simulatedPhone;
const APP_PAGE = "The application's own page";

let calls: string[] = [];
const note = (name: string) => () => void calls.push(name);

beforeEach(() => {
  calls = [];
  vi.useFakeTimers();
});
afterEach(cleanup);

const settle = () => act(() => vi.advanceTimersByTimeAsync(500));
const settingsPage = () => appState.otherApplication()?.shows;

/** Presses a control. "back" is the phone's button, which does the same as the close button. */
async function press(control: string) {
  await settle();
  if (control === 'back') act(simulatedPhone.systemBack.press);
  else fireEvent.click(screen.getByText(control));
  await settle();
}

describe('the primer for phone calls', () => {
  beforeEach(() => {
    render(
      <PhoneCallsPrimerModal
        visible
        onDismissModal={note('dismiss')}
        stopToggleSpinner={note('stop')}
        onPermissionsGranted={note('granted')}
        onPermissionsDenied={note('denied')}
      />,
    );
  });

  test.each(['granted', 'denied'] as const)('goes before the phone asks: %s', async (answer) => {
    await press('Allow');
    expect(calls).toEqual(['dismiss']);
    expect(permissions.prompt.question()).toHaveLength(3);

    permissions.prompt.answer(answer);
    await settle();
    expect(calls).toEqual(['dismiss', answer]);
  });

  test('two permissions of three are not enough', async () => {
    permissions.set('android.permission.READ_CONTACTS', 'never_ask_again');
    permissions.prompt.answerAutomatically('granted');
    await press('Allow');
    expect(calls).toEqual(['dismiss', 'denied']);
  });

  test('a request that fails leaves the page with an answer', async () => {
    steps.refuse('Permissions.requestMultiple');
    await press('Allow');
    expect(calls).toEqual(['dismiss', 'denied']);
  });

  test.each(['Maybe later', 'back'])('%s asks nothing', async (control) => {
    await press(control);
    expect(calls).toEqual(['dismiss', 'stop']);
    expect(permissions.prompt.isOpen()).toBe(false);
  });
});

test.each([
  ['Go to settings', false, 'redirected', 'Notification access'],
  ['Go to settings', true, 'stop', undefined],
  ['Close', false, 'stop', undefined],
  ['back', false, 'stop', undefined],
])('the primer for media: %s, failing: %s', async (control, fails, outcome, page) => {
  if (fails) steps.refuse('NotificationAccess.openSettings');
  render(
    <MediaControlsPrimerModal
      visible
      onDismiss={note('dismiss')}
      stopToggleSpinner={note('stop')}
      onRedirection={note('redirected')}
    />,
  );
  await press(control);
  expect(calls).toEqual(['dismiss', outcome]);
  expect(settingsPage()).toBe(page);
});

test.each([
  ['Next', 'granted', ['next']],
  ['Next', 'denied', ['next', 'denied']],
  ['back', 'granted', ['next']],
] as const)('the primer for Bluetooth asks after %s: %s', async (control, answer, expected) => {
  permissions.set('bluetooth', 'denied');
  render(
    <BluetoothPermissionsPrimerModal
      visible
      onNext={note('next')}
      onPermissionsDenied={note('denied')}
    />,
  );
  await press(control);
  permissions.prompt.answer(answer);
  await settle();
  expect(calls).toEqual(expected);
});

test.each([
  ['calls', 'Go to settings', PhoneCallsErrorModal, APP_PAGE],
  ['calls', 'Close', PhoneCallsErrorModal, undefined],
  ['media', 'Go to settings', MediaControlsErrorModal, 'Notification access'],
  ['media', 'Close', MediaControlsErrorModal, undefined],
  ['Bluetooth', 'Go to phone settings', BluetoothPermissionsErrorModal, APP_PAGE],
  ['Bluetooth', 'back', BluetoothPermissionsErrorModal, undefined],
])('the error sheet for %s: %s', async (_, control, Sheet, page) => {
  render(<Sheet visible onDismiss={note('dismiss')} />);
  await press(control);
  expect(calls).toEqual(['dismiss']);
  expect(settingsPage()).toBe(page);
});

test('the banner leads to the settings, and goes once the permission is given there', async () => {
  const isShown = () => screen.queryByText('Restore device connection') !== null;
  permissions.set('bluetooth', 'denied');
  lastSyncErrorStringIdBehaviorSubject.next('BLUETOOTH_PERMISSIONS_DENIED');
  render(<BluetoothPermissionDeniedBanner />);
  await press('Go to phone settings');
  expect([settingsPage(), isShown()]).toEqual([APP_PAGE, true]);

  // While the band is away, no sync removes the error.
  permissions.set('bluetooth', 'granted');
  act(() => appState.set('active'));
  await settle();
  expect(isShown()).toBe(false);

  permissions.set('bluetooth', 'denied');
  act(() => lastSyncErrorStringIdBehaviorSubject.next('NO_INTERNET'));
  await settle();
  expect(isShown()).toBe(false);
});

describe('the checks', () => {
  beforeEach(() => void vi.useRealTimers());
  const check = () =>
    Promise.all([permissionsGrantedForPhoneCalls(), permissionsGrantedForNotificationListener()]);

  test('follow the settings of Android', async () => {
    permissions.set('android.permission.READ_CONTACTS', 'granted');
    expect(await check()).toEqual([false, false]);

    permissions.set('phoneCalls', 'granted');
    permissions.setNotificationAccess(true);
    expect(await check()).toEqual([true, true]);
  });

  test('iOS needs neither', async () => {
    simulatedPhone.platform.set('ios');
    expect(await check()).toEqual([true, true]);
  });
});
