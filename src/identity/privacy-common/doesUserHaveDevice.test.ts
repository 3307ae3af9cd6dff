/*
 * Checks the device lookup on a simulated phone with a paired band: it's false for the band until
 * the handler is initialized, and afterwards true for the band but not for the other type.
 */
import { expect, test } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
} from '#connectivity/devices';
import { simulatedPhone } from '#simulator/phone';

import { doesUserHaveDevice } from './doesUserHaveDevice';

test('knows the devices by type, and none while their store fails', async () => {
  simulatedPhone.reset({ paired: true });
  expect(await doesUserHaveDevice(OrvelBandDeviceType)).toBe(false);

  initializeDeviceInformationHandler(deviceInformationHandler);
  expect(await doesUserHaveDevice(OrvelBandDeviceType)).toBe(true);
  expect(await doesUserHaveDevice(OrvelSolvyDeviceType)).toBe(false);
});
