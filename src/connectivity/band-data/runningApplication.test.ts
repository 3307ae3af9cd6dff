// Tests with the whole application that the band's data reach the service.

import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, seeHome, startApplication } from '#simulator/testing';

const { appState, band, steps } = simulatedPhone;
const { refuseWhere } = simulatedHealthData;

const service = simulatedCloud.service('healthData');

async function pull() {
  const sync = await import('#connectivity/sync-state');
  const message = sync.pullToRefreshMessage(Date.now());
  act(() => sync.registerForSyncManager(({ send }) => send(message)));
}

const lastStatus = () => band.traces().at(-1)?.latestEvent?.overallStatus;
const bandRecords = () =>
  simulatedHealthData
    .recordsOf('person-maya')
    .filter(({ dataSource }) => dataSource.type === 'Rossel');
const pulses = () => bandRecords().filter(({ type }) => type === 'HeartRate').length;

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  band.record({ minutes: 60 });
});

test('on a full phone the band syncs all the same, and home says that the phone is full', async () => {
  for (const step of ['setItem', 'setMany']) steps.refuse(`KeyValueStore.${step}`);
  await startApplication();
  await seeHome();

  await waitFor(() => expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]));
  expect(bandRecords().length).toBeGreaterThan(0);
  await screen.findByText(/^Your phone is full/);
});

test('without room for what the service refuses the rest arrives, and home says why', async () => {
  steps.refuse('KeyValueStore.setMany outbox:refusedBandData:person-maya');
  refuseWhere(({ operationName }) => (operationName === 'PutQuantityDataPoints' ? 400 : undefined));
  await startApplication();
  await screen.findByText(/^Your phone is full/);
  await waitFor(() =>
    expect([lastStatus(), band.batchCount(), pulses()]).toEqual(['Failed', 2, 0]),
  );
  expect(bandRecords().length).toBeGreaterThan(0);
});

test('what the service wrongly refuses stays, home says so, and a pull brings it', async () => {
  refuseWhere(({ operationName }) => (operationName === 'PutQuantityDataPoints' ? 400 : undefined));
  await startApplication();
  await screen.findByText(/^We can't sync right now/);
  expect([band.batchCount(), pulses()]).toEqual([0, 0]);

  refuseWhere();
  await pull();
  await waitFor(() => expect(pulses()).toBe(12));
  await screen.findByText('Last sync: a few seconds ago');
});

test.each([
  ['is put away in the midst of it', async () => {}],
  [
    'starts the application in the pocket',
    async () => {
      appState.set('background');
      await startApplication();
    },
  ],
])('a phone that %s sends all that the band has, past a stumbling service', async (_, prepare) => {
  await startApplication();
  await waitFor(() => expect(lastStatus()).toBe('Succeeded'));
  await prepare();

  const before = pulses();
  let isStumbling = true;
  refuseWhere(({ operationName }) => {
    if (!isStumbling || operationName !== 'PutQuantityDataPoints') return undefined;
    isStumbling = false;
    // By then, the next attempt is waiting.
    setTimeout(() => act(() => appState.set('background')), 300);
    return 503;
  });
  band.record({ minutes: 60 });
  const { NativeSyncOrchestrator } = await import('#native');
  await NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST');

  const outcome = () => [lastStatus(), band.batchCount(), pulses()];
  await waitFor(() => expect(outcome()).toEqual(['Succeeded', 0, before + 12]));
});

test('a band that another phone has taken off the account has to be set up again, and home leads there', async () => {
  await startApplication();
  await waitFor(() => expect(lastStatus()).toBe('Succeeded'));
  const { Connectivity } = await import('#native');
  await Connectivity.deregisterDevice(band.accessory);
  await pull();

  const banner = await screen.findByRole('button', { name: /^Your band has to be set up again/ });
  await userEvent.click(banner);
  await screen.findByText('Set up your band again');
  await userEvent.click(await screen.findByRole('button', { name: 'Pair again' }));
  await userEvent.click(await screen.findByRole('button', { name: 'Start pairing' }));
  await screen.findByTestId('onboarding');
  expect(simulatedPhone.storage.get('StoredAccessory')).toBeNull();
});

describe('a band that is let go while the service is down', () => {
  const isOnAccount = () => band.state().linkedTo !== null;
  const { authentication, storage } = simulatedPhone;

  async function wearBand() {
    band.record({ minutes: 60 });
    await startApplication();
    await seeHome('Maya');
    await waitFor(() => expect([lastStatus(), band.batchCount()]).toEqual(['Succeeded', 0]));
    band.record({ minutes: 60 });
    steps.delay('Connectivity.deregisterDevice', 300);
  }

  test.each(['refuses', 'is silent'])('by a sign-out, and %s', async (trouble) => {
    await wearBand();
    const before = pulses();
    if (trouble === 'refuses') service.refuse(503);
    else service.silence();
    const { Authentication } = await import('#platform/authentication');
    await act(() => Authentication.logOut());
    expect([isOnAccount(), pulses()]).toEqual([false, before]);

    service.recover();
    authentication.signIn();
    storage.set('oobe:hasUserCompletedLastOobe', 'TRUE');
    await restartApplication();
    await waitFor(() => expect(pulses()).toBe(before + 12));
  });

  test('by its removal', async () => {
    await wearBand();
    const before = pulses();
    service.refuse(503);
    const { deregisterDevice } = await import('#connectivity/removal');
    const { deviceType: namespace, serialNumber: identifier } = band;
    await act(() => deregisterDevice('Orvel Band', { namespace, identifier }));
    expect([isOnAccount(), pulses()]).toEqual([false, before]);

    service.recover();
    await pull();
    await waitFor(() => expect(pulses()).toBe(before + 12));
  });
});
