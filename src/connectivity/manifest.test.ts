import { screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { act } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { authentication, band, bandWithScreen, storage } = simulatedPhone;

const readStore = async () => (await import('#core/store')).getState().common;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('in the running application the band syncs, and reports its battery', async () => {
  band.record({ minutes: 60 });
  await startApplication();
  await waitFor(() => expect(band.traces().at(-1)?.latestEvent?.overallStatus).toBe('Succeeded'));
  expect(band.batchCount()).toBe(0);

  band.setBattery(5);
  await waitFor(async () =>
    expect((await readStore())?.accessory.deviceInformation?.batteryLevel).toBe(5),
  );
});

test('after a session that the service ended, the same account has all of its band back', async () => {
  simulatedPhone.reset({ onboarded: true });
  bandWithScreen.pair();
  bandWithScreen.changeSetting('PHONE_CALLS_V1', true);
  await startApplication();
  await screen.findByTestId('home-tab-bar');

  act(() => authentication.endSession());
  authentication.answerAutomatically({ accountId: 'maya' });
  await userEvent.click(await screen.findByRole('button', { name: 'Sign in' }));
  await screen.findByTestId('home-tab-bar');

  await waitFor(async () =>
    expect((await readStore())?.toJS()).toMatchObject({
      accessory: {
        accessory: bandWithScreen.accessory,
        accessoryStatus: 'Connected',
        capabilities: { hapticFeedback: 'SUPPORTED', liveFitnessData: 'SUPPORTED' },
      },
      bandNotificationSettingsState: { phoneCalls: true },
    }),
  );
});

test('a sign-out leaves the next account no device', async () => {
  await startApplication();
  await screen.findByTestId('home-tab-bar');
  await (await import('#connectivity/removal')).saveUserPairedOrvelSolvy();
  storage.set('AccessoryProfile_SyncState', '{}');

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());

  const left = Object.keys(storage.entries());
  expect(left.filter((key) => /^StoredAccessory|OrvelSolvy|AccessoryProfile/.test(key))).toEqual(
    [],
  );
});
