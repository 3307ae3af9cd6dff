/*
 * Tests the settings module against a simulated phone and its bands, from single reads and writes
 * up to the store's switches and the row on the device page. Time is faked, so nothing that waits
 * for a timer goes on until a test moves the clock, which the small helpers at the top do. Before
 * each test the phone, the store and the toasts are reset, and the followers left by the test
 * before are detached. Most checks compare the full list of values heard, so a superfluous or
 * repeated value fails them as well as a missing one.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { removeStoredAccessory, setStoredAccessory } from '#connectivity/accessory';
import {
  commonAccessorySetCapabilities,
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import {
  addAppDeviceSettingsUpdateEventHandler,
  createSettingMetadata,
  HapticFeedbackListItem,
  initializeAccessorySettingHandlers,
  initializePhoneCallsSettingHandler,
  isPhoneCallsSettingEnabled,
  retrieveAccessorySetting,
  SettingFeatureV1,
  toggleHapticsSetting,
  toggleMediaControlsSetting,
  togglePhoneCallsSetting,
  toggleTextMessagesSetting,
  updateAccessorySetting,
  UserProfileSetting,
} from '.';

const { band: otherBand, bandWithScreen: band, log, metrics, steps, storage } = simulatedPhone;
const { accessory } = band;
const { PHONE_CALLS_V1, USER_PROFILE_V1 } = SettingFeatureV1;

/**
 * Moves the fake clock inside act, so that React has also applied the resulting updates when this
 * resolves.
 */
const pass = (ms = 100) => act(() => vi.advanceTimersByTimeAsync(ms));
const toasts = () => toastApi.get().toast.map(({ text }) => text);

/** Waits for the call's answer or error. */
async function after<Answer>(call: Promise<Answer>, ms?: number) {
  // The catch is attached before the clock moves, so a call that fails during the wait isn't
  // reported as an unhandled rejection. Errors come back as values that a test can compare.
  const outcome = call.catch((error: Error) => error);
  await pass(ms);
  return outcome;
}

/**
 * Collects what a follower of the phone calls setting hears: true or false for its position,
 * undefined if the band doesn't have it. The follower is also stopped when the test ends, whether
 * or not the test calls stop itself.
 */
async function followCalls() {
  const heard: (boolean | undefined)[] = [];
  const stop = await initializePhoneCallsSettingHandler((setting) =>
    heard.push(setting && isPhoneCallsSettingEnabled(setting)),
  );
  onTestFinished(stop);
  await pass();
  return { heard, stop };
}

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  band.pair();
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  while (toasts().length > 0) toastApi.pop();
  // This makes the last test's handlers stop following the band.
  await after(removeStoredAccessory());
  // The removal above took the band away from the phone, so it has to be paired a second time.
  band.pair();
  await addAppDeviceSettingsUpdateEventHandler();
});

describe('reading and writing', () => {
  test('a change on the band is read with its time, and a missing setting as nothing', async () => {
    expect(await after(retrieveAccessorySetting(accessory, PHONE_CALLS_V1))).toBeUndefined();

    band.changeSetting('PHONE_CALLS_V1', true);
    // The fake clock hasn't moved since the change, so metadata made now carries the same time as
    // the band's record.
    const metadata = createSettingMetadata();
    expect(await after(retrieveAccessorySetting(accessory, PHONE_CALLS_V1))).toEqual({
      feature: PHONE_CALLS_V1,
      metadata,
      settingData: { phoneCallsEnabled: 2 },
    });
  });

  test('a write to a band that is away fails, unless it may wait', async () => {
    const setting = new UserProfileSetting(createSettingMetadata(), { birthYear: { value: 1991 } });
    band.leaveReach();
    // The error is returned by the helper, not thrown, hence the check for an instance.
    expect(await after(updateAccessorySetting(setting, accessory))).toBeInstanceOf(Error);
    // The helper awaits the call itself after moving the clock, so the test gets past this line
    // only if the call ends while the band is still away.
    await after(updateAccessorySetting(setting, accessory, { deliverOnReconnect: true }));
    band.enterReach();
    await pass(5000);

    expect(await after(retrieveAccessorySetting(accessory, USER_PROFILE_V1))).toEqual(setting);
    // The write that failed at once counts as 0 and the one that was allowed to wait as 1.
    expect(metrics.values('updateAccessorySetting', 'SuccessRate')).toEqual([0, 1]);
  });

  test('a silent band fails the read in time', async () => {
    band.silence('getAccessorySetting');
    // The read has to give up by itself within these ten simulated seconds, or the helper would
    // wait for it forever.
    const outcome = await after(retrieveAccessorySetting(accessory, PHONE_CALLS_V1), 10_000);
    expect(outcome).toMatchObject({ name: 'TimeoutError' });
  });
});

describe('a switch', () => {
  test.each([
    ['HAPTICS_V1', toggleHapticsSetting, 'Touch Feedback'],
    ['PHONE_CALLS_V1', togglePhoneCallsSetting, 'Phone Calls'],
    ['TEXT_MESSAGES_V1', toggleTextMessagesSetting, 'Text Messages'],
    ['MUSIC_CONTROLS_V1', toggleMediaControlsSetting, 'Media Controls'],
  ] as const)(
    'of %s says when it was not saved, and else goes on',
    async (feature, toggle, name) => {
      // Only one write is refused. The first toggle therefore leaves the band off, and the second,
      // which also starts from an undefined setting and so asks for on, succeeds.
      band.refuse('setAccessorySetting', 1);
      // A toggle resolves to undefined even on failure, because it shows the toast itself instead
      // of rejecting.
      expect(await after(toggle(undefined, accessory))).toBeUndefined();
      expect(band.isSwitchedOn(feature)).toBe(false);

      await after(toggle(undefined, accessory));
      expect(band.isSwitchedOn(feature)).toBe(true);
      expect(toasts()).toEqual([`${name} setting not saved. Please try again.`]);
    },
  );

  // Only position 2 counts as on, so it's the one that a toggle turns off. Positions 0 and 1, and
  // the undefined position 7, count as off and are turned on.
  test.each([
    [2, false],
    [1, true],
    [0, true],
    [7, true],
  ])('at position %i is turned to %s', async (position, isOn) => {
    band.changeSetting('PHONE_CALLS_V1', position);
    // The read is started first and awaited only after the clock has moved, since its answer may
    // depend on the fake timers.
    const current = retrieveAccessorySetting(accessory, PHONE_CALLS_V1);
    await pass();
    await after(togglePhoneCallsSetting(await current, accessory));
    expect(band.isSwitchedOn('PHONE_CALLS_V1')).toBe(isOn);
  });
});

describe('following a setting', () => {
  test('brings its value and its changes on the paired band alone, until stopped', async () => {
    otherBand.pair();
    band.pair();
    const { heard, stop } = await followCalls();

    await after(togglePhoneCallsSetting(undefined, accessory));
    otherBand.changeSetting('PHONE_CALLS_V1', true);
    band.changeSetting('HAPTICS_V1', true);
    band.changeSetting('PHONE_CALLS_V1', false);
    await pass();
    stop();
    band.changeSetting('PHONE_CALLS_V1', true);
    await pass();

    // Undefined is the first read's answer, true comes from the toggle and false from the change
    // on the band. The other band's change, the haptics change and the one after stop add nothing.
    expect(heard).toEqual([undefined, true, false]);
  });

  test('catches up with what was changed while the band was away', async () => {
    band.leaveReach();
    const { heard } = await followCalls();
    band.changeSetting('PHONE_CALLS_V1', true);
    band.enterReach();
    await pass(5000);
    // There is no value before the reconnection: nothing is remembered after the reset, and an
    // absent band isn't read. The single true is the answer to the read that the Connected event
    // starts.
    expect(heard).toEqual([true]);
  });

  test('drops an answer that a change has overtaken', async () => {
    band.changeSetting('PHONE_CALLS_V1', false);
    // Holds back the answer to the first read, which was asked while the setting was still off.
    // The change to on is reported in between, which raises the report count, so the late false is
    // dropped.
    const answer = steps.stopAfter('Connectivity.getAccessorySetting');
    const { heard } = await followCalls();
    band.changeSetting('PHONE_CALLS_V1', true);
    await pass();
    answer.goOn();
    await pass();
    expect(heard).toEqual([true]);
  });

  test('outlasts broken reports, unknown features and a failing listener', async () => {
    const failing = vi.fn(() => {
      throw new Error('Broken screen');
    });
    onTestFinished(await initializePhoneCallsSettingHandler(failing));
    const { heard } = await followCalls();
    // The failing listener has already thrown on its first value, and that line shouldn't be
    // counted below.
    log.clear();

    band.report('AccessorySettingEvent', 'AhAEBQgC');
    band.changeSetting(9, true);
    band.changeSetting('PHONE_CALLS_V1', true);
    await pass();

    expect(heard).toEqual([undefined, true]);
    // One line each for the broken report, for the unknown feature 9 and for the listener that
    // throws on the phone calls change.
    expect(log.lines({ tag: 'DeviceSettings' })).toHaveLength(3);
  });
});

/**
 * Names of the store's notification switches that are on. The list is empty if the store has no
 * common state.
 */
const switchedOn = () =>
  Object.entries(getState().common?.bandNotificationSettingsState.toObject() ?? {})
    .filter(([, isOn]) => isOn)
    .map(([name]) => name);

test('while the band is away, the next start knows its switches, and a removal forgets them', async () => {
  band.changeSetting('PHONE_CALLS_V1', true);
  await initializeAccessorySettingHandlers();
  await pass();
  band.leaveReach();
  await pass();

  // Resets the store as a new start of the app would. The check that nothing is on shows that the
  // later phoneCalls value can only come from the remembered settings, as the band is out of
  // reach.
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  expect(switchedOn()).toEqual([]);
  await initializeAccessorySettingHandlers();
  await pass();
  expect(switchedOn()).toEqual(['phoneCalls']);

  await after(removeStoredAccessory());
  // The same band is stored again but is still away, so a remembered value would be the only
  // source for a switch. The removal has deleted it.
  await after(setStoredAccessory(accessory));
  expect(switchedOn()).toEqual([]);
  expect(storage.get('StoredAccessorySettings')).toBeNull();
});

test("the store's switches follow the band, its removal and the next band", async () => {
  band.changeSetting('TEXT_MESSAGES_V1', true);
  await initializeAccessorySettingHandlers();
  await pass();
  // The text messages switch was already on when following began and arrives by the first read,
  // while this one arrives as a reported change.
  band.changeSetting('MUSIC_CONTROLS_V1', true);
  await pass();
  expect(switchedOn()).toEqual(['textMessageForwarding', 'mediaControls']);

  await after(removeStoredAccessory());
  // The followers let go of the band when it was removed, so this change must not reach the store.
  band.changeSetting('TEXT_MESSAGES_V1', true);
  await pass();
  expect(switchedOn()).toEqual([]);

  otherBand.pair();
  otherBand.changeSetting('PHONE_CALLS_V1', true);
  // Storing the next band makes the followers move to it and read it, which brings the value that
  // was set beforehand.
  await after(setStoredAccessory(otherBand.accessory));
  expect(switchedOn()).toEqual(['phoneCalls']);
});

/**
 * Renders the row's page and checks that the row is hidden until the store learns that the band
 * supports haptic feedback.
 */
async function showTouchFeedbackRow() {
  const page = await renderPages(
    { Device: { screen: HapticFeedbackListItem } },
    'Device',
    undefined,
    {
      otherPages: ['HapticNotificationsPage'],
    },
  );
  expect(screen.queryByText('Touch feedback')).toBeNull();

  act(() => dispatch(commonAccessorySetCapabilities({ hapticFeedback: 'SUPPORTED' })));
  await pass();
  return { ...page, row: screen.getByTestId('settings_device_page_touch_feedback') };
}

test('the touch feedback row needs the capability, follows the band and opens its page', async () => {
  const { pageInFront, row } = await showTouchFeedbackRow();
  // The band has no haptics setting yet, and that answer is shown as off, unlike a setting that
  // isn't known.
  expect(row.textContent).toBe('Touch feedbackOFF');

  band.changeSetting('HAPTICS_V1', true);
  await pass();
  expect(row.textContent).toBe('Touch feedbackON');

  fireEvent.click(row);
  await pass();
  expect(pageInFront().name).toBe('HapticNotificationsPage');
});

// The change happens while nothing follows the haptics setting, so it isn't remembered, and once
// the band is away it can't be read either.
test('the touch feedback of a band that is away is not "off" before it was ever known', async () => {
  band.changeSetting('HAPTICS_V1', true);
  band.leaveReach();
  const { row } = await showTouchFeedbackRow();
  expect(row.textContent).toBe('Touch feedbackConnect your band to see this');
});
