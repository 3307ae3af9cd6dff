/*
 * Checks how the capabilities of several devices become one set in the store, and when that set is
 * published. The cases cover the merging itself, a failed native call, two overlapping runs, and
 * the refresh that follows a device event. Each test begins signed in and without devices.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { commonAccessorySetCapabilities, dispatch, getState } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import {
  emitDeviceAddedEvent,
  initializeDeviceCapabilities,
  startListeningToDeviceChangeEvents,
} from '..';
import { startWithoutDevices } from '../devices.fixtures';

const { band, bandWithScreen, devices, steps } = simulatedPhone;

const capabilities = () => getState().common?.accessory.capabilities;

const addBedside = () => devices.add();
const addUnknown = () => devices.add({ namespace: 'OTHER', identifier: '1' });

beforeEach(startWithoutDevices);

// One supporting device outweighs the others, and `UNSUPPORTED` outweighs `UNKNOWN`, as the last
// row shows. Without devices nothing is published, so the first row shows the values the store
// already had.
test.each([
  ['no device', [], 'UNKNOWN', 'UNSUPPORTED'],
  ['a band beside the bedside device', [addBedside, band.pair], 'SUPPORTED', 'UNSUPPORTED'],
  ['a band with a screen', [bandWithScreen.pair], 'UNSUPPORTED', 'SUPPORTED'],
  ['an unknown device', [addUnknown], 'UNKNOWN', 'UNKNOWN'],
  ['that beside the bedside device', [addUnknown, addBedside], 'UNSUPPORTED', 'UNSUPPORTED'],
])('the capabilities of %s', async (_, additions, toneAnalysis, ofScreen) => {
  // Set beforehand to prove that publishing leaves it alone, since the merged result doesn't
  // contain live fitness data.
  dispatch(commonAccessorySetCapabilities({ liveFitnessData: 'SUPPORTED' }));
  for (const add of additions) add();

  await initializeDeviceCapabilities();

  expect(capabilities()).toEqual({
    liveFitnessData: 'SUPPORTED',
    toneAnalysis,
    hapticFeedback: ofScreen,
    textMessageForwarding: ofScreen,
    phoneCalls: ofScreen,
    mediaControls: ofScreen,
  });
});

test('one failing question publishes nothing', async () => {
  const before = capabilities();
  band.pair();
  steps.refuse('DeviceCapabilities.supportsCapabilityForDevice', 1);

  await expect(initializeDeviceCapabilities()).rejects.toBeDefined();
  // `toBe` compares identity, so even publishing equal values in a new object would fail here.
  expect(capabilities()).toBe(before);
});

test("a run that was overtaken doesn't publish", async () => {
  const bedside = devices.add();
  const stop = steps.stopAfter('DeviceInformationStore.getDevices');
  const slowRun = initializeDeviceCapabilities();
  // The slow run must already hold the old list, with the bedside device in it, before the devices
  // change. Otherwise it would read the new list and prove nothing.
  await stop.reached;

  devices.remove(bedside);
  band.pair();
  await initializeDeviceCapabilities();
  // The resumed run has a lower number than the finished one, so it returns early. Its result
  // would have been `UNSUPPORTED`.
  stop.goOn();
  await slowRun;

  expect(capabilities()?.toneAnalysis).toBe('SUPPORTED');
});

test('they are decided at the start, and again when a device is added', async () => {
  devices.add();
  onTestFinished(startListeningToDeviceChangeEvents());
  // Waits for the first run to publish before pairing, so that the later `SUPPORTED` can only come
  // from the event.
  await vi.waitFor(() => expect(capabilities()?.toneAnalysis).toBe('UNSUPPORTED'));

  band.pair();
  emitDeviceAddedEvent(band.deviceType, band.serialNumber, band.accessory);

  await vi.waitFor(() => expect(capabilities()?.toneAnalysis).toBe('SUPPORTED'));
});
