/*
 * Checks that a device type leads to the right name, display texts and type id, including empty
 * and unrecognized types.
 */
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  getSingleWordDeviceNameSubstitution,
  getTwoWordDeviceNameSubstitution,
  mapDeviceNameToDeviceNamespace,
  mapDeviceType,
  mapDeviceTypeWithDevice3Support,
  OrvelSolvyDeviceType,
} from '.';

const { band, bandWithScreen, log } = simulatedPhone;

// The way back isn't always the inverse: `'OTHER'` becomes the unknown name, which maps to the
// type of the band without a screen. An empty type counts as that band from the start.
test.each([
  [band.deviceType, 'Orvel Band', 'Band', band.deviceType],
  [bandWithScreen.deviceType, 'Orvel Vistel', 'Vistel', bandWithScreen.deviceType],
  [OrvelSolvyDeviceType, 'Orvel Solvy', 'Device', OrvelSolvyDeviceType],
  ['', 'Orvel Band', 'Band', band.deviceType],
  ['OTHER', 'Orvel Device', 'Device', band.deviceType],
])('the type "%s" is called %s, or %s', (deviceType, twoWords, oneWord, typeOfName) => {
  const name = mapDeviceTypeWithDevice3Support(deviceType);

  expect(getTwoWordDeviceNameSubstitution(name)).toEqual({ two_word_device_name: twoWords });
  expect(getSingleWordDeviceNameSubstitution(name)).toEqual({ single_word_device_name: oneWord });
  expect(mapDeviceNameToDeviceNamespace(name)).toBe(typeOfName);
});

// `mapDeviceType` knows only bands, which is why `mapDeviceTypeWithDevice3Support` has to test for
// the bedside type before calling it.
test('the bedside device is no band', () => {
  expect(mapDeviceType(OrvelSolvyDeviceType)).toBe('unknown');
  expect(log.messages({ tag: 'DeviceType' })).toEqual(['Unknown device type: D9WT2L7PXK4MQS']);
});
