// What only the band has reaches the service, in the whole application.

import { screen, waitFor } from '@testing-library/react';
import { act } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { seeHome, startApplication } from '#simulator/testing';

const { band, steps } = simulatedPhone;
const { refuseWhere } = simulatedHealthData;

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

test('what the service wrongly refuses stays, home says so, and a later sync brings it', async () => {
  refuseWhere(({ operationName }) => (operationName === 'PutQuantityDataPoints' ? 400 : undefined));
  await startApplication();
  await screen.findByText(/^We can't sync right now/);
  expect([band.batchCount(), pulses()]).toEqual([0, 0]);

  refuseWhere();
  band.record({ minutes: 5 });
  const { NativeSyncOrchestrator } = await import('#native');
  await act(() => NativeSyncOrchestrator.initiateSync(band.accessory, 'TEST'));
  await waitFor(() => expect(pulses()).toBe(13));
});
