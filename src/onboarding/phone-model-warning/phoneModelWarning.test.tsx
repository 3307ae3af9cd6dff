import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { createWorkflow, phoneModelWarningRestoreSettings } from '.';
import { setHasSeenPhoneModelWarning } from './seenFlag';

const { platform, remoteConfiguration, steps, storage, systemBack, webCookies } = simulatedPhone;

const FLAG = 'phoneModelWarningShown';
const THIS_PHONE = { osVersion: '14', devicesList: ['Other', 'Simulated 8'] };

function list(...entries: unknown[]) {
  remoteConfiguration.setDocument('RivuzePlatform-1.0', {
    incompatibleAndroidDevicesForOOBEPairing: entries,
    incompatibleIOSDevicesForOOBEPairing: entries,
  });
}

async function isWarned() {
  const action = await phoneModelWarningRestoreSettings[0]?.createPageRestoreAction();
  return action?.type === 'Replace';
}

async function show() {
  const onComplete = vi.fn();
  await renderPages({ W: { screen: createWorkflow({ onComplete }).getNavigator() } }, 'W');
  return onComplete;
}

const press = async (name: string) => userEvent.click(await screen.findByText(name));

// This resets the flag in memory, which a test with a full phone may have set.
beforeEach(() => setHasSeenPhoneModelWarning(false));

test.each<[string, () => unknown, boolean]>([
  ['a listed phone', () => {}, true],
  ['one with a strange flag', () => storage.set(FLAG, 'TRUE'), true],
  ['one that has seen it', () => storage.set(FLAG, 'true'), false],
  ['another version', () => platform.set('android', { osVersion: '14.0' }), false],
  ['another model', () => platform.set('android', { deviceModel: 'Simulated' }), false],
  ['a later entry', () => list({ osVersion: '14', devicesList: [] }, THIS_PHONE), false],
  ['iOS', () => platform.set('ios', { osVersion: '14', deviceModel: 'Simulated 8' }), false],
  ['no list', () => remoteConfiguration.setDocument('RivuzePlatform-1.0', {}), false],
  ['a broken list', () => list(7), false],
  ['a refused list', () => steps.refuse('RemoteConfiguration.get'), false],
  ['a list that never comes', () => steps.stopBefore('RemoteConfiguration.get'), false],
])('the warning and %s', async (_, prepare, expected) => {
  list(THIS_PHONE);
  prepare();
  expect(await isWarned()).toBe(expected);
});

test.each([true, false])('it is shown once (storage works: %s)', async (works) => {
  list(THIS_PHONE);
  if (!works) steps.refuse(`KeyValueStore.setItem ${FLAG}`);
  const onComplete = await show();

  await press('Continue set-up');

  await vi.waitFor(() => expect(onComplete).toHaveBeenCalledOnce());
  expect(await isWarned()).toBe(false);
  expect(storage.get(FLAG)).toBe(String(works));
});

test.each([true, false])('the survey opens and leads back (cookies work: %s)', async (works) => {
  if (!works) steps.refuse('PallikCookieManager.setAccessoryCookies');
  await show();

  await press('Contact us');

  expect((await screen.findByTitle('Contact us')).dataset.address).toBe(
    'https://survey.simulated.test/csad/action/start/phone-model',
  );
  expect(webCookies.of('survey.simulated.test') !== undefined).toBe(works);
  act(() => systemBack.press());
  await screen.findByRole('button', { name: 'Continue set-up' });
});
