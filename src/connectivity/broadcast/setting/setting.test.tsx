import { act, renderHook } from '@testing-library/react';
import { use, type PropsWithChildren } from 'react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { removeStoredAccessory } from '#connectivity/accessory';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { FeatureGateContext } from '#platform/configuration';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { BleBroadcastSettingContextProvider } from '..';
import {
  setFailedBluetoothOffToastProps,
  setFailedDisableNoBandConnectionToastProps,
  setFailedDisableToastProps,
  setFailedEnableNoBandConnectionToastProps,
  setFailedEnableToastProps,
} from '../toasts';
import { BleBroadcastSettingContext, unknownBroadcastState } from './BleBroadcastSettingContext';

const { analytics, band, bandWithScreen, bluetooth, metrics, steps, storage } = simulatedPhone;

const pass = (ms = 200) => act(() => vi.advanceTimersByTimeAsync(ms));
const toasts = () => toastApi.get().toast;

function mount(treatment = 'T1') {
  const gates = { treatmentData: { BleHrSharing: treatment } };
  const wrapper = ({ children }: PropsWithChildren) => (
    <FeatureGateContext value={gates}>
      <BleBroadcastSettingContextProvider>{children}</BleBroadcastSettingContextProvider>
    </FeatureGateContext>
  );
  const { result } = renderHook(() => use(BleBroadcastSettingContext), { wrapper });

  return {
    now: () => result.current,
    async fetch(ms?: number) {
      void result.current.fetchCurrentIsBroadcastingBle();
      await pass(ms);
    },
    async toggle(currentValue: boolean, ms?: number) {
      const answer = result.current.updateIsBroadcastingBle(currentValue);
      await pass(ms);
      return answer;
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  while (toasts().length > 0) toastApi.pop();
});

test("without the treatment the band isn't asked, and nothing switched", async () => {
  const setting = mount('C');
  await setting.fetch();
  await setting.toggle(false);

  expect(setting.now()).toMatchObject({ ...unknownBroadcastState, isBleFeatureEnabled: false });
  expect(steps.list().filter((step) => /(Boolean|Int)State|Stored/.test(step))).toEqual([]);
  expect(toasts()).toEqual([]);
});

test('who broadcasts when the treatment is taken back can turn that off, and not on again', async () => {
  band.setStates({ BleHeartRateBroadcastEnabled: true });
  storage.set('ConnectivityBleBroadcastingState', 'Broadcasting');
  const setting = mount('C');
  await setting.fetch();
  expect(setting.now()).toMatchObject({ isBleFeatureEnabled: true, isBroadcastingBle: true });

  await setting.toggle(true);
  expect(band.state().states.BleHeartRateBroadcastEnabled).toBe(false);
  await setting.toggle(false);
  expect(band.state().states.BleHeartRateBroadcastEnabled).toBe(false);
  expect(setting.now().isBleFeatureEnabled).toBe(false);
});

describe('fetching', () => {
  test.each([
    [100, false, false],
    [110, true, false],
    [120, true, true],
  ])('finds what firmware %i supports', async (firmware, state, count) => {
    band.setFirmware(firmware);
    const setting = mount();
    await setting.fetch();

    expect(setting.now()).toMatchObject({
      isBleFeatureSupportedByFirmware: state,
      isBleFeatureNumberPairedDevicesSupported: count,
    });
  });

  test.each([
    ['is away', () => band.leaveReach()],
    ['is silent', () => band.silence('getBooleanState')],
    ['is lost on the way', () => setTimeout(band.leaveReach, 20)],
  ])('keeps what is known when the band %s', async (_, happen) => {
    band.setStates({ BleHeartRateBroadcastEnabled: true, BleHeartRatePairedDevices: 2 });
    await pass();
    const setting = mount();
    await setting.fetch();
    happen();
    await setting.fetch(11_000);

    expect(setting.now()).toMatchObject({
      isBleFeatureSupportedByFirmware: true,
      isBroadcastingBle: true,
      numberOfPairedDevices: 2,
    });
  });

  test("doesn't undo a change that comes between its two questions", async () => {
    const setting = mount();
    await setting.fetch(70);
    band.setStates({ BleHeartRateBroadcastEnabled: true });
    await pass();
    expect(setting.now().isBroadcastingBle).toBe(true);
  });
});

test("the paired band's reports are taken in, until it is removed", async () => {
  const setting = mount();
  const { fetchCurrentIsBroadcastingBle } = setting.now();
  band.report('BleHeartRateBroadcastEnabledStateEvent', { enabled: true });
  band.report('BleHeartRateBroadcastEnabledStateEvent', { enabled: true });
  band.report('BleHeartRatePairedDevicesStateEvent', 1);
  bandWithScreen.report('BleHeartRatePairedDevicesStateEvent', 5);
  await pass();

  expect(setting.now()).toMatchObject({
    isBleFeatureSupportedByFirmware: true,
    isBroadcastingBle: true,
    isBleFeatureNumberPairedDevicesSupported: true,
    numberOfPairedDevices: 1,
    fetchCurrentIsBroadcastingBle,
  });
  expect(analytics.events('settings_ble_broadcast_advertising_toggle')).toMatchObject([
    { attributes: { setting_enabled: '1' } },
  ]);

  await act(removeStoredAccessory);
  expect(setting.now()).toMatchObject(unknownBroadcastState);
});

describe('switching', () => {
  test('answers false at once, and the state follows the band', async () => {
    const setting = mount();
    expect(await setting.toggle(false, 10)).toBe(false);
    expect(setting.now()).toMatchObject({ isProcessing: true, isBroadcastingBle: false });
    await pass();
    expect(setting.now()).toMatchObject({ isProcessing: false, isBroadcastingBle: true });
    expect(band.state().states.BleHeartRateBroadcastEnabled).toBe(true);

    const later = mount();
    await later.fetch();
    expect(later.now().storedBroadcastingState).toBe(true);

    await setting.toggle(true);
    await later.fetch();
    expect(later.now()).toMatchObject({ storedBroadcastingState: false, isBroadcastingBle: false });
    expect(metrics.values('SetBleBroadcast', 'SettingToggled')).toEqual([1, 0]);
    expect(analytics.events('settings_ble_broadcast_toggled')).toHaveLength(2);
  });

  test.each([
    ['Bluetooth is off', false, () => bluetooth.turnOff(), setFailedBluetoothOffToastProps],
    ['the band is away', false, () => band.leaveReach(), setFailedEnableNoBandConnectionToastProps],
    ['the band is away', true, () => band.leaveReach(), setFailedDisableNoBandConnectionToastProps],
    ['the band refuses', false, () => band.refuse('setBooleanState'), setFailedEnableToastProps],
    ['the band is silent', true, () => band.silence('setBooleanState'), setFailedDisableToastProps],
    ['the phone fails', false, () => band.refuse('getAccessoryStatus'), setFailedEnableToastProps],
  ])('says so when %s (from %s), and changes nothing', async (_, isOn, happen, toast) => {
    const setting = mount();
    band.setStates({ BleHeartRateBroadcastEnabled: isOn });
    await pass();
    happen();
    await setting.toggle(isOn, 21_000);

    expect(toasts()).toMatchObject([toast]);
    expect(setting.now()).toMatchObject({ isProcessing: false, isBroadcastingBle: isOn });
  });
});
