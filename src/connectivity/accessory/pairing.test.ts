import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  commonAccessorySetCapabilities,
  dispatch,
  getState,
  toggleFullPageModalAction,
} from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import {
  deregisterDevice,
  getLastConnectionTime,
  getStoredAccessory,
  restoreStoredAccessory,
  setContinuationToken,
  setLastConnectionTime,
  setStoredAccessory,
  unpairStoredAccessory,
} from '.';
import { bandInStore, startStore } from './accessory.fixtures';

const { band, devices, log, metrics, network, steps, storage } = simulatedPhone;

const RELEASED = { connection: 'Disconnected', isBonded: false, linkedTo: null };

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  startStore();
});

describe('unpairing', () => {
  test('leaves nothing of the band, and frees an application that it had blocked', async () => {
    const withoutBand = bandInStore();
    await restoreStoredAccessory();
    await setLastConnectionTime(band.accessory, 1234);
    expect(await getLastConnectionTime(band.accessory)).toBe(1234);
    await setContinuationToken('next');
    dispatch(commonAccessorySetCapabilities({ toneAnalysis: 'SUPPORTED' }));
    dispatch(
      toggleFullPageModalAction(true, { reason: 'AttentionRequired', allowAppUsage: 'Blocked' }),
    );

    await unpairStoredAccessory();

    expect(
      Object.keys(storage.entries()).filter((key) => /Accessory|LastSync|Token/.test(key)),
    ).toEqual([]);
    expect(bandInStore()).toEqual({ ...withoutBand, accessoryStatus: 'Disconnected' });
    expect(getState().common?.fullPageModal.show).toBe(false);
    expect(band.state()).toMatchObject({ ...RELEASED, isCompanion: false });
  });

  test.each([
    ['at once', () => {}],
    ['once it is paired again, if it was out of reach', () => band.leaveReach()],
  ])('ends what nobody else could end on a band: %s', async (_, prepare) => {
    band.setStates({
      AudioCaptureIntended: true,
      BleHeartRateBroadcastEnabled: true,
      ExerciseProfile: 2,
    });
    prepare();
    await unpairStoredAccessory();
    if (!band.state().isInReach) {
      band.pair();
      await setStoredAccessory(band.accessory);
    }
    await vi.waitFor(() =>
      expect(band.state().states).toMatchObject({
        AudioCaptureIntended: false,
        BleHeartRateBroadcastEnabled: false,
        ExerciseProfile: 0,
      }),
    );
  });

  test('waits five seconds for a silent band, and lets go of it then', async () => {
    vi.useFakeTimers();
    band.silence('setBooleanState');
    const removal = unpairStoredAccessory();
    await vi.advanceTimersByTimeAsync(5000);
    await removal;
    expect([await getStoredAccessory(), band.state().isBonded]).toEqual([null, false]);
  });

  test.each([
    'Connectivity.removeCompanionDeviceIfSupported',
    'StoredAccessoryFirmwareInformation',
  ])('lets go of the band although %s fails, and reports that', async (step) => {
    steps.refuse(step);

    await expect(unpairStoredAccessory()).rejects.toBeDefined();

    expect(await getStoredAccessory()).toBeNull();
    expect(band.state()).toMatchObject(RELEASED);
  });

  test('only logs a failure to disconnect or to unbond', async () => {
    steps.refuse('Connectivity.disconnectAccessory');
    steps.refuse('Connectivity.unbondAccessory');

    await unpairStoredAccessory();

    expect(log.messages({ level: 'error', tag: 'BluetoothConnectivity' })).toEqual([
      expect.stringContaining('Error while disconnecting accessory: '),
      expect.stringContaining('Error while unbonding accessory: '),
    ]);
  });
});

test('deregistering takes the band off the account, but not without a network', async () => {
  network.goOffline();
  await expect(deregisterDevice()).rejects.toMatchObject({ code: 'NETWORK_ERROR' });
  expect(devices.list()).toHaveLength(1);

  network.goOnline();
  await deregisterDevice();

  expect(devices.list()).toEqual([]);
  expect(metrics.values('RivuzeAccessoryDeregister', 'SuccessRate')).toEqual([0, 1]);
});

test('without a stored band, neither asks anything of Bluetooth', async () => {
  simulatedPhone.reset();

  await deregisterDevice();
  await unpairStoredAccessory();

  expect(JSON.stringify(steps.list())).not.toContain('Connectivity.');
});
