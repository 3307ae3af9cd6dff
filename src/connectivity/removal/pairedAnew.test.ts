import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { restartApplication, seeHome, startApplication } from '#simulator/testing';

const { band } = simulatedPhone;
const service = simulatedCloud.service('healthData');
const statuses = () => band.traces().map(({ latestEvent }) => latestEvent?.overallStatus);

test('who pairs the band anew while the service is slow to refuse keeps what it had', async () => {
  simulatedPhone.reset({ paired: true });
  band.record({ minutes: 60 });
  await startApplication();
  await seeHome('Maya');
  await waitFor(() => expect([statuses().at(-1), band.batchCount()]).toEqual(['Succeeded', 0]));
  band.record({ minutes: 60 });

  service.delay(5000);
  service.refuse(503);
  const { deregisterDevice } = await import('#connectivity/removal');
  const { deviceType: namespace, serialNumber: identifier } = band;
  await act(() => deregisterDevice('Orvel Band', { namespace, identifier }));
  const removal = band.traces().length;
  band.pair();
  const { setStoredAccessory, setStoredAccessoryDeviceInformation } =
    await import('#connectivity/accessory');
  await act(() => setStoredAccessory(band.accessory));
  await act(() => setStoredAccessoryDeviceInformation(band.deviceInformation()));

  // The band's records are on the phone, as the band was reset for its new set-up.
  await waitFor(() => expect(statuses()[removal - 1]).toBe('Succeeded'));
});

test('who pairs the band anew after a kill, while the service is silent, keeps what it had', async () => {
  simulatedPhone.reset({ paired: true });
  band.record({ minutes: 60 });
  await startApplication();
  await seeHome('Maya');
  await waitFor(() => expect([statuses().at(-1), band.batchCount()]).toEqual(['Succeeded', 0]));
  band.record({ minutes: 60 });

  service.silence();
  const { deregisterDevice } = await import('#connectivity/removal');
  const { deviceType: namespace, serialNumber: identifier } = band;
  await act(() => deregisterDevice('Orvel Band', { namespace, identifier }));
  const removal = band.traces().length;
  await restartApplication();
  await seeHome('Maya');

  band.pair();
  const { setStoredAccessory, setStoredAccessoryDeviceInformation } =
    await import('#connectivity/accessory');
  await act(() => setStoredAccessory(band.accessory));
  await act(() => setStoredAccessoryDeviceInformation(band.deviceInformation()));

  // The band's records are on the phone, as the band was reset for its new set-up.
  await waitFor(() => expect(statuses()[removal - 1]).toBe('Succeeded'), { timeout: 120_000 });
});
