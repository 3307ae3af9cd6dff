import { expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { setLightLater } from './waitingLights';

const { authentication, bedside, devices, steps } = simulatedPhone;
const READING = 'DeviceInformationStore.refreshAndGetDevices';

test('a light is tried again later, and waits for whoever has signed out meanwhile', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  initializeDeviceInformationHandler(deviceInformationHandler);
  const reading = steps.stopBefore(READING);
  await setLightLater(devices.add().identifier);
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS - ONE_SECOND_MS);
  expect(steps.list()).not.toContain(READING);

  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  await reading.reached;
  authentication.signIn('jonas');
  reading.goOn();
  await vi.advanceTimersByTimeAsync(ONE_SECOND_MS);
  authentication.signIn('maya');
  expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(0);

  await vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS);
  await vi.waitFor(() => expect(bedside.lights().WAKE_UP_ALARM.endpoints).toHaveLength(1));
});
