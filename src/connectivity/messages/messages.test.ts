import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const { appState, bandWithScreen: band, platform, steps, storage } = simulatedPhone;

const FLAG = 'ConnectivityTextMessagesSettingForceShownInstructions';

const pass = (ms = 500) => act(() => vi.advanceTimersByTimeAsync(ms));
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

const AWAY = 'Connect your band to check this';
const NO_ANSWER = "Your band didn't answer";
const status = () =>
  ['Checking access', 'Connected', 'Permission needed', NO_ANSWER, AWAY].find(isShown);
const countChecks = () => steps.list().filter((step) => step.includes('getBooleanState')).length;
const grantAccess = () => band.setStates({ MessageAccessProfileConnected: true });

async function press(name: string | RegExp, role = 'button') {
  fireEvent.click(await screen.findByRole(role, { name }));
  await pass();
}

async function open() {
  await startOnEmptyHome();
  await openPage('TextMessagesPage');
  await screen.findByText('Message access');
}

async function comeBack() {
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await pass();
}

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ onboarded: true });
  band.pair();
});

test('without access: ten seconds of waiting, the steps, and after them "Connected"', async () => {
  await open();
  await pass(8000);
  expect(status()).toBe('Checking access');
  await pass(2100);
  expect(status()).toBe('Permission needed');

  await comeBack();
  expect(status()).toBe('Checking access');
  await pass(10_000);
  await press('Go to settings');
  expect(appState.otherApplication()?.shows).toBe('Bluetooth');

  grantAccess();
  await comeBack();
  expect(status()).toBe('Connected');
});

test('access that is granted during the wait ends the polling', async () => {
  await open();
  await pass();
  grantAccess();
  await pass(2000);
  expect(status()).toBe('Connected');

  const checks = countChecks();
  await pass(12_000);
  expect([status(), countChecks()]).toEqual(['Connected', checks]);
});

test.each([
  ['refuses', () => band.refuse('getBooleanState')],
  ['is silent', () => band.silence('getBooleanState')],
])('the steps come also when the band %s, which says nothing of access', async (_, misbehave) => {
  misbehave();
  await open();
  await pass(10_100);
  expect(status()).toBe(NO_ANSWER);
  expect(screen.getAllByRole('listitem')).toHaveLength(3);
});

test('no permission is missing while the band is away, and its return is the next check', async () => {
  grantAccess();
  band.leaveReach();
  await open();
  await pass(10_100);
  expect(status()).toBe(AWAY);

  band.enterReach();
  await pass(5000);
  expect(status()).toBe('Connected');
  act(() => band.leaveReach());
  await pass();
  expect(status()).toBe(AWAY);
});

test('iOS shows its five steps at the first check, whatever the band says', async () => {
  platform.set('ios');
  grantAccess();
  await open();
  await pass();
  expect([status(), storage.get(FLAG)]).toEqual(['Permission needed', 'true']);
  expect(screen.getAllByRole('listitem')).toHaveLength(5);
  expect(screen.queryByTestId('go-to-settings-button')).toBeNull();

  await press('More help');
  await press('Got it');
  expect(isShown('Still no messages?')).toBe(false);

  await comeBack();
  expect(status()).toBe('Connected');
});

test('steps that nobody saw are still to be shown', async () => {
  platform.set('ios');
  band.delay('getBooleanState', 5000);
  await open();
  await press('Back');
  await pass(6000);
  expect(storage.get(FLAG)).toBeFalsy();
});

test('the switch sets the band, and stays when that refuses', async () => {
  await open();
  await pass();
  await press('Show on your band', 'switch');
  expect(band.isSwitchedOn('TEXT_MESSAGES_V1')).toBe(true);

  band.refuse('setAccessorySetting');
  await press('Show on your band', 'switch');
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('true');
  expect(isShown('Text Messages setting not saved. Please try again.')).toBe(true);
});
