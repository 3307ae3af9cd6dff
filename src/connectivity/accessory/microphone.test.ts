import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  isAudioCaptureNotPossibleBecauseOfReason,
  listenToMicStatus,
  removeAllStoredAccessoryData,
  setStoredAccessory,
} from '.';
import { bandInStore, startStore } from './accessory.fixtures';

const { band, bandWithScreen } = simulatedPhone;

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  startStore();
  onTestFinished(listenToMicStatus());
});

test.each([
  ['MicrophoneStateEvent', 9, { micStatus: 'Off' }],
  ['MicrophoneStateEvent', 8, { micStatus: 'On' }],
  ['MicrophoneAudioCapturePossibleStateEvent', 0, { audioCapturePossible: 0 }],
  ['MicrophoneAudioCaptureOngoingStateEvent', true, { audioCaptureOngoing: true }],
])('%s with %s gives %j, if it comes from the stored band', async (type, value, fields) => {
  bandWithScreen.report(type, value);
  await vi.advanceTimersByTimeAsync(0);
  expect(bandInStore()).not.toMatchObject(fields);

  band.report(type, value);
  await vi.advanceTimersByTimeAsync(0);
  expect(bandInStore()).toMatchObject(fields);
});

test('what a new band reports while it is being paired counts once it is stored', async () => {
  await removeAllStoredAccessoryData(band.accessory);
  band.mute(true);
  await vi.advanceTimersByTimeAsync(0);
  expect(bandInStore()?.micStatus).toBe('Unknown');

  await setStoredAccessory(band.accessory);
  await vi.advanceTimersByTimeAsync(0);
  expect(bandInStore()).toMatchObject({ audioCapturePossible: 1, micStatus: 'Off' });
});

test.each([
  [0, []],
  [9, ['UserMuted', 'OffWrist']],
  [18, ['UserSleeping']],
])('the mask %i has the reasons %j', (mask, reasons) => {
  const all = ['UserMuted', 'OffWrist', 'UserSleeping'] as const;

  expect(all.filter((one) => isAudioCaptureNotPossibleBecauseOfReason(one, mask))).toEqual(reasons);
});
