import { screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { act } from 'react';
import * as v from 'valibot';
import { beforeEach, expect, test } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { seeHome, startApplication } from '#simulator/testing';

const { authentication, band, bandWithScreen, network, storage } = simulatedPhone;

const readStore = async () => (await import('#core/store')).getState().common;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('in the running application the band syncs, and reports its battery', async () => {
  band.record({ minutes: 60 });
  await startApplication();
  await seeHome();
  await waitFor(() => expect(band.traces().at(-1)?.latestEvent?.overallStatus).toBe('Succeeded'));
  expect(band.batchCount()).toBe(0);

  band.setBattery(5);
  await waitFor(async () =>
    expect((await readStore())?.accessory.deviceInformation?.batteryLevel).toBe(5),
  );
});

test("the next person of the account doesn't read the first one's last sync", async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await startApplication();
  await screen.findByText(/^Last sync: /);

  act(() => band.leaveReach());
  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.setCurrentPersonId('person-theo'));
  await screen.findByText('Not synced yet');
  await act(() => Authentication.setCurrentPersonId('person-maya'));
  await screen.findByText(/^Last sync: /);
});

test('offline, the phone knows the age of whose profile was asked for in parts', async () => {
  await startApplication();
  await seeHome();
  const [{ resolveAgeAsync }, { defineQuery, meshLineClient }] = await Promise.all([
    import('#live-workout/heart-rate'),
    import('#platform/health-data'),
  ]);
  const age = await resolveAgeAsync();
  const document = 'query Profile { userProfile { sex } }';
  const query = defineQuery({ document, answer: v.looseObject({}) });
  await meshLineClient.query({ query, fetchPolicy: 'network-only' });

  network.goOffline();
  expect([age, await resolveAgeAsync()]).toEqual([34, 34]);
});

test('after a session that the service ended, the same account has all of its band back', async () => {
  simulatedPhone.reset({ onboarded: true });
  bandWithScreen.pair();
  bandWithScreen.changeSetting('PHONE_CALLS_V1', true);
  await startApplication();
  await seeHome();

  act(() => authentication.endSession());
  authentication.answerAutomatically({ accountId: 'maya' });
  await userEvent.click(await screen.findByRole('button', { name: 'Sign in' }));
  await seeHome();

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
  await seeHome();
  await (await import('#connectivity/removal')).saveUserPairedOrvelSolvy();
  storage.set('AccessoryProfile_SyncState', '{}');

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());

  const left = Object.keys(storage.entries());
  expect(left.filter((key) => /^StoredAccessory|OrvelSolvy|AccessoryProfile/.test(key))).toEqual(
    [],
  );
});
