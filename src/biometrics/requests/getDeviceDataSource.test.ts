/*
 * Checks which stored devices yield a data source for a session, and what it contains. Each test
 * starts from a newly initialized store. The table pairs the simulated phone, then overwrites the
 * device type and serial number of the stored band before asking for the source.
 */
import { beforeEach, expect, test } from 'vitest';

import {
  getStoredAccessoryDeviceInformation,
  OrvelBandDeviceType,
  OrvelSolvyDeviceType,
  OrvelVistelDeviceType,
  setStoredAccessoryDeviceInformation,
} from '#connectivity/accessory';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { getApplicationVersion } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { getDeviceDataSource } from './index';

beforeEach(() => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
});

test('without a band there is no source', async () => {
  expect(await getDeviceDataSource()).toBeNull();
});

const softwareMetadata = () => ({
  version: `debug ${getApplicationVersion()}`,
  platform: 'android',
  platformVersion: expect.any(String),
});

// Only the first two rows have both a listed type and a serial number. The third fails at the
// type, the last already at the serial number.
test.each([
  [OrvelBandDeviceType, 'G0A1', 'Rossel'],
  [OrvelVistelDeviceType, 'G0A1', 'Kolvar'],
  [OrvelSolvyDeviceType, 'G0A1', null],
  [OrvelBandDeviceType, '', null],
])('device type %s with serial number "%s" is %s', async (deviceType, serialNumber, type) => {
  simulatedPhone.reset({ paired: true });
  const paired = await getStoredAccessoryDeviceInformation();
  if (!paired) throw new Error('No band is stored.');
  await setStoredAccessoryDeviceInformation({ ...paired, deviceType, serialNumber });

  // For a null `type`, the whole expression is null, so one assertion covers both outcomes.
  expect(await getDeviceDataSource()).toEqual(
    type && { type, identifier: serialNumber, softwareMetadata: softwareMetadata() },
  );
});
