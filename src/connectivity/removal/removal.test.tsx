import { render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  getStoredAccessory,
  removeStoredAccessoryDeviceInforamtion,
  setStoredAccessory,
} from '#connectivity/accessory';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
  RivuzeStoreProvider,
} from '#core/store';
import { Authentication } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import { killAtEveryStep, launch } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import {
  addResetAccessoryHandler,
  clearUserPairedOrvelSolvy,
  deregisterDevice,
  DeviceApiError,
  finishBandRemoval,
  hasUserPairedOrvelSolvy,
  holdWaitingRemovals,
  registerBluetoothDeregistrationApiProvider,
  registerDeregistrationApi,
  removeDeviceOnNetworkConnected,
  removeStoredBandForSignOut,
  resetAccessoryAndDeregisterDevice,
  RivuzeDeregisterBottomSheet,
  saveUserPairedOrvelSolvy,
} from '.';

const { band, bandWithScreen, messageBus, network, storage } = simulatedPhone;

const NAME = 'Orvel Band';
const pairedBand = { namespace: band.deviceType, identifier: band.serialNumber };
const GENERAL_TOAST = {
  toastID: 'remove_device_deregistration_error_toast',
  text: expect.stringContaining(NAME),
};
const NO_NETWORK_TOAST = { toastID: 'deregister_no_internet_connection_error_toast' };

const toasts = () => toastApi.get().toast;
const deviceChanges = () => messageBus.messages().map(({ payload }) => JSON.parse(payload));

async function expectUntouched() {
  expect(band.isPaired()).toBe(true);
  expect(await getStoredAccessory()).toEqual(band.accessory);
  expect(deviceChanges()).toEqual([]);
}

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  registerBluetoothDeregistrationApiProvider();
  while (toasts().length > 0) toastApi.pop();
});

describe('removing a band', () => {
  test.each([
    { how: 'by its serial number', identifier: band.serialNumber, prepare: async () => {} },
    { how: 'out of reach', identifier: band.serialNumber, prepare: async () => band.leaveReach() },
    { how: 'by its model', identifier: '', prepare: async () => {} },
    {
      how: 'that has no information',
      identifier: '',
      prepare: removeStoredAccessoryDeviceInforamtion,
    },
  ])('$how takes it off account and phone', async ({ identifier, prepare }) => {
    await prepare();
    await deregisterDevice(NAME, { ...pairedBand, identifier });

    expect(band.state()).toMatchObject({ linkedTo: null, isBonded: false });
    expect(await getStoredAccessory()).toBeNull();
    expect(deviceChanges()).toMatchObject([{ name: 'Remove', accessory: band.accessory }]);
    expect(toasts()).toEqual([]);
  });

  test.each([
    { why: 'no network', cause: network.goOffline, kind: 'Network', toast: NO_NETWORK_TOAST },
    { why: 'a refusal', cause: () => band.refuse('deregisterDevice') },
    { why: 'another serial number', device: { ...pairedBand, identifier: 'ORV0' } },
    { why: 'an unknown type', device: { ...pairedBand, namespace: 'Toaster' } },
  ])('with $why touches nothing, and says so', async (failure) => {
    const { cause, device = pairedBand, kind = 'Other', toast = GENERAL_TOAST } = failure;
    cause?.();

    const removal = deregisterDevice(NAME, device);
    await expect(removal).rejects.toBeInstanceOf(DeviceApiError);
    await expect(removal).rejects.toMatchObject({ operation: 'Deregistration', kind });
    expect(toasts()).toMatchObject([toast]);
    await expectUntouched();
  });

  test('of a model that the phone does not have is no failure', async () => {
    await deregisterDevice(NAME, { namespace: bandWithScreen.deviceType, identifier: '' });
    await expectUntouched();
  });

  test('is announced even if the phone fails to let go of it', async () => {
    band.refuse('removeCompanionDeviceIfSupported');
    await expect(deregisterDevice(NAME, pairedBand)).rejects.toBeInstanceOf(DeviceApiError);
    expect(deviceChanges()).toMatchObject([{ name: 'Remove' }]);
  });

  test('holds up no sign-out for what the phone alone fails to do', async () => {
    band.refuse('removeCompanionDeviceIfSupported');
    await removeStoredBandForSignOut();
    expect(band.state().linkedTo).toBeNull();
  });

  test.each([
    { what: 'gives all that it holds', phase: 'uploading' },
    { what: 'stops giving', phase: 'reading', prepare: () => band.silence('read') },
  ])('reads it first, and one that $what is gone after that', async ({ phase, prepare }) => {
    vi.useFakeTimers();
    band.record();
    prepare?.();
    const removal = deregisterDevice(NAME, pairedBand);
    await vi.advanceTimersByTimeAsync(11_000);
    await removal;
    expect(band.traces()).toMatchObject([{ cause: 'REMOVAL', phase }]);
    expect(band.state().linkedTo).toBeNull();
  });

  test('spares one that has taken its place while it was read', async () => {
    const stop = band.stopBefore('read');
    const removal = deregisterDevice(NAME, pairedBand);
    await stop.reached;
    await setStoredAccessory(bandWithScreen.accessory);
    stop.goOn();
    await removal;
    expect(await getStoredAccessory()).toEqual(bandWithScreen.accessory);
  });

  test('that is slow lets the person go, and whoever asks again waits for the same one', async () => {
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const stop = band.stopBefore('deregisterDevice');
    const onSlow = vi.fn();
    const removal = deregisterDevice(NAME, pairedBand, { onSlow });
    await vi.advanceTimersByTimeAsync(30_000);
    expect(onSlow).toHaveBeenCalledOnce();
    expect(toasts()).toMatchObject([{ toastID: 'remove_device_deregistration_slow_toast' }]);

    const signOut = removeStoredBandForSignOut();
    stop.goOn();
    await Promise.all([removal, signOut]);
    expect(await getStoredAccessory()).toBeNull();
    expect(deviceChanges()).toHaveLength(1);
  });

  test('that a kill cuts short is finished by the next start', async () => {
    await killAtEveryStep({
      prepare: () => simulatedPhone.reset({ paired: true }),
      async start() {
        const [removal, store] = await launch(() =>
          Promise.all([import('.'), import('#core/store')]),
        );
        store.initializeStatumFromManifests({ common: store.commonManifestStore });
        store.dispatch(store.commonInit());
        await removal.finishBandRemoval();
        removal.removeDeviceOnNetworkConnected();
        return removal;
      },
      run: ({ removeStoredBandForSignOut }) => removeStoredBandForSignOut(),
      check: () =>
        vi.waitFor(() => {
          expect(storage.get('BandRemovalUnderWay')).toBeNull();
          // The band is either on the account and the phone, or on neither.
          expect(storage.get('StoredAccessory') !== null).toBe(band.state().linkedTo !== null);
        }),
    });
  });

  test('that a kill cuts short waits for the network and a workout, but never reaches the next band', async () => {
    const cutShort = () => storage.set('BandRemovalUnderWay', 'begun');
    let endWorkout = () => {};
    const workout = new Promise<void>((resolve) => (endWorkout = resolve));
    const untilDone = vi.fn(() => workout);
    holdWaitingRemovals(untilDone);
    cutShort();
    network.goOffline();
    await finishBandRemoval();
    removeDeviceOnNetworkConnected();
    await expect(removeStoredBandForSignOut()).rejects.toBeDefined();
    network.goOnline();
    await vi.waitFor(() => expect(untilDone).toHaveBeenCalled());
    expect(band.isPaired()).toBe(true);
    endWorkout();
    await vi.waitFor(() => expect(storage.get('BandRemovalUnderWay')).toBeNull());
    expect([await getStoredAccessory(), band.state().linkedTo]).toEqual([null, null]);

    cutShort();
    await setStoredAccessory(band.accessory);
    network.goOffline();
    network.goOnline();
    await vi.waitFor(() => expect(storage.get('BandRemovalUnderWay')).toBeNull());
    expect(await getStoredAccessory()).toEqual(band.accessory);
  });
});

test('another family removes its own devices', async () => {
  const lamp = { namespace: 'Lamp', identifier: '1' };
  const removeLamp = vi.fn(async () => {});
  registerDeregistrationApi({
    canHandle: ({ namespace }) => namespace === 'Lamp',
    deregisterDevice: removeLamp,
  });

  await deregisterDevice('Lamp', lamp);
  expect(removeLamp).toHaveBeenCalledExactlyOnceWith(lamp);
  await expectUntouched();
});

test('a reset starts every handler, and waits for the deregistration alone', async () => {
  const last = vi.fn(async () => {});
  addResetAccessoryHandler(() => new Promise(() => {}));
  addResetAccessoryHandler(() => Promise.reject(new Error('Broken')));
  addResetAccessoryHandler(last);

  await resetAccessoryAndDeregisterDevice(pairedBand, { two_word_device_name: NAME });
  expect(last).toHaveBeenCalledOnce();
  expect(band.isPaired()).toBe(false);
});

test('the bedside flag is kept until it is cleared', async () => {
  await saveUserPairedOrvelSolvy();
  expect(await hasUserPairedOrvelSolvy()).toBe(true);
  await clearUserPairedOrvelSolvy();
  expect(await hasUserPairedOrvelSolvy()).toBe(false);
});

describe('the sheet', () => {
  const device = { device: pairedBand, deviceSubstitution: NAME };

  test.each([
    {
      what: 'stays signed in',
      device,
      shouldNotLogout: true,
      calls: ['close', 'start', 'success'],
    },
    { what: 'signs out', device, calls: ['close', 'start', 'success', 'sign out'] },
    { what: 'has no device', calls: ['close', 'start', 'success', 'sign out'] },
    {
      what: 'is refused',
      device,
      atStart: () => band.refuse('deregisterDevice'),
      calls: ['close', 'start', 'failure'],
      shown: [GENERAL_TOAST],
    },
    {
      what: 'loses the network',
      device,
      atStart: network.goOffline,
      calls: ['close', 'start', 'failure'],
      shown: [
        {
          ...NO_NETWORK_TOAST,
          text: "We'll remove your Orvel Band as soon as you're back online.",
        },
      ],
    },
  ])('that $what: $calls', async ({ calls, atStart, shown = [], ...props }) => {
    const made: string[] = [];
    vi.spyOn(Authentication, 'logOut').mockImplementation(async () => void made.push('sign out'));
    render(
      <RivuzeDeregisterBottomSheet
        isVisible
        modalHeading="Remove?"
        modalMessage="For good."
        confirmText="Yes"
        networkErrorModalTitle="Offline"
        networkErrorModalMessage="It needs the network."
        deregistrationDevice={props.device}
        shouldNotLogout={props.shouldNotLogout}
        dismissModal={() => made.push('close')}
        onPressInitialNavigation={() => {
          made.push('start');
          atStart?.();
        }}
        onPressSuccessNavigation={() => made.push('success')}
        onPressFailureNavigation={() => made.push('failure')}
      />,
      { wrapper: RivuzeStoreProvider },
    );

    await userEvent.click(await screen.findByRole('button', { name: 'Yes' }));
    await waitFor(() => expect(made).toEqual(calls));
    expect(toasts()).toMatchObject(shown);
  });
});
