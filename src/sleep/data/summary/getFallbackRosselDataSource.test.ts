/*
 * Takes getFallbackRosselDataSource through its sources in turn on the simulated phone: the
 * phone's serial number, the fixed text, then a stored band. The steps share one phone and depend
 * on their order, as the reset has to undo the switch to iOS before 'android' is expected.
 */
import { expect, test } from 'vitest';

import {
  getStoredAccessoryDeviceInformation,
  setStoredAccessoryDeviceInformation,
} from '#connectivity/accessory';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { getFallbackRosselDataSource } from './getFallbackRosselDataSource';

test('the source is the stored band, and without one the phone', async () => {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  expect(await getFallbackRosselDataSource()).toMatchObject({ identifier: 'SIM0000000001' });
  // No serial number is had from the phone on this platform, so the last choice, 'Unknown', is
  // reached.
  simulatedPhone.platform.set('ios');
  expect(await getFallbackRosselDataSource()).toMatchObject({ identifier: 'Unknown' });

  simulatedPhone.reset({ paired: true });
  const band = await getStoredAccessoryDeviceInformation();
  if (!band) throw new Error('No band is stored.');
  await setStoredAccessoryDeviceInformation(band);
  expect(await getFallbackRosselDataSource()).toEqual({
    type: 'Rossel',
    identifier: band.serialNumber,
    softwareMetadata: {
      version: expect.stringMatching(/^debug \S+$/),
      platform: 'android',
      platformVersion: expect.any(String),
    },
  });
});
