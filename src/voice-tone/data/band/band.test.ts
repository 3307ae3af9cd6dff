import { beforeEach, describe, expect, test, vi } from 'vitest';

import { removeStoredAccessoryDeviceInforamtion } from '#connectivity/accessory';
import type { ConnectivityEvent } from '#native';
import { simulatedPhone } from '#simulator/phone';

import { startToneStore } from '../../toneStore.fixtures';
import {
  accessoryHasFailedUserChecks,
  getAudioCaptureNotPossibleReason,
  getIsLastKnownMicStatusEnabled,
  isAccessoryInEnrolledState,
  isStoredDeviceToneCapable,
  microphoneEventListener,
  UserSettings,
} from './index';

const { band, bandWithScreen, voice } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  startToneStore();
});

test('only a paired band without a screen can capture tone', async () => {
  expect(await isStoredDeviceToneCapable()).toBe(true);
  await removeStoredAccessoryDeviceInforamtion();
  expect(await isStoredDeviceToneCapable()).toBeNull();
  bandWithScreen.pair();
  expect(await isStoredDeviceToneCapable()).toBe(false);
});

test.each([
  [0, [], false],
  [2, ['BatteryCriticallyLow'], false],
  [8, ['AccessoryNotInUse'], true],
  [40, ['AccessoryNotInUse', 'AudioDeletionInProgress'], true],
  [21, ['UserMuted', 'StorageFull', 'UserSleeping'], true],
])('the mask %i names its reasons', (mask, reasons, isUpToThePerson) => {
  const all = [
    'UserMuted',
    'BatteryCriticallyLow',
    'StorageFull',
    'AccessoryNotInUse',
    'UserSleeping',
    'AudioDeletionInProgress',
  ] as const;
  expect(all.filter((reason) => getAudioCaptureNotPossibleReason(mask, reason))).toEqual(reasons);
  expect(accessoryHasFailedUserChecks(mask)).toBe(isUpToThePerson);
});

test('a band in reach tells whether it knows a voice, and one away tells nothing', async () => {
  expect(await isAccessoryInEnrolledState()).toBe(false);
  voice.enrol();
  expect(await isAccessoryInEnrolledState()).toBe(true);
  band.refuse('getBooleanState', 1);
  expect(await isAccessoryInEnrolledState()).toBeUndefined();
  band.leaveReach();
  expect(await isAccessoryInEnrolledState()).toBeUndefined();
});

describe("the band's microphone", () => {
  const possible = (payloadValue: number, accessory = band.accessory): ConnectivityEvent => ({
    payloadType: 'MicrophoneAudioCapturePossibleStateEvent',
    payloadValue,
    accessory,
  });
  const ongoing = (payloadValue: boolean): ConnectivityEvent => ({
    payloadType: 'MicrophoneAudioCaptureOngoingStateEvent',
    payloadValue,
    accessory: band.accessory,
  });
  const stranger = { ...band.accessory, identifier: 'another band' };

  test.each([
    ['ready', [possible(0)], true],
    ['muted', [possible(0), possible(1)], false],
    ['muted and off the wrist', [possible(0), possible(9)], false],
    ['off the wrist', [possible(0), possible(8)], true],
    ['listening', [possible(1), ongoing(true)], true],
    ['no longer listening', [possible(0), ongoing(false)], true],
    ["muted, and it is another person's", [possible(0), possible(1, stranger)], true],
  ])('when it was last seen %s', async (_, events, isOn) => {
    for (const event of events) await microphoneEventListener(event);
    expect(await getIsLastKnownMicStatusEnabled()).toBe(isOn);
  });
});

test('whether the band listens all day is known as it has last taken it, also late', async () => {
  vi.useFakeTimers();
  const isAllDay = () => UserSettings.getAllDayScheduleFlag();
  const change = async (settled: Promise<void>) => {
    const outcome = settled.catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(20_000);
    return outcome;
  };

  const late = simulatedPhone.steps.stopAfter('UserSettingsModule.setAllDayScheduleFlag');
  expect(await change(UserSettings.setAllDayScheduleFlag(true))).toMatchObject({
    name: 'TimeoutError',
  });
  expect(await isAllDay()).toBe(false);
  late.goOn();
  await vi.advanceTimersByTimeAsync(100);
  expect(await isAllDay()).toBe(true);

  await change(UserSettings.setAdcTimeWindows([]));
  expect(await isAllDay()).toBe(false);
});
