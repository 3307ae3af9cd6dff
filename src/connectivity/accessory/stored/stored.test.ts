import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { subscribe } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import {
  addAccessoryStorageObserver,
  getContinuationToken,
  getLastStoredAccessorySyncIso,
  getStoredAccessory,
  getStoredAccessoryDeviceInformation,
  getStoredSessionHealth,
  hasUserSkippedStoredAccessoryPairing,
  isStoredAccessory,
  removeStoredAccessory,
  removeStoredAccessoryDeviceInforamtion,
  restoreStoredAccessory,
  setContinuationToken,
  setHasUserSkippedStoredAccessoryPairing,
  setStoredAccessory,
  setStoredAccessoryDeviceInformation,
  unpairStoredAccessory,
} from '..';
import { bandInStore, startStore } from '../accessory.fixtures';

const { band, bandWithScreen, log, steps, storage } = simulatedPhone;

const INFORMATION_KEY = 'StoredAccessoryDeviceInformation';

beforeEach(startStore);

test('a sync goes on where the last one stopped', async () => {
  expect([await getContinuationToken(), await getLastStoredAccessorySyncIso()]).toEqual([
    null,
    null,
  ]);
  await setContinuationToken('next');
  expect(await getContinuationToken()).toBe('next');
});

test('a band that an earlier run has paired is put back into the store', async () => {
  band.pair();

  expect(await restoreStoredAccessory()).toEqual(band.accessory);
  expect(bandInStore()).toMatchObject({
    accessory: band.accessory,
    deviceInformation: band.deviceInformation(),
    firmwareInformation: band.firmwareInformation(),
  });
  expect(await getStoredSessionHealth()).toEqual({ state: 'Healthy' });
});

describe('the band record', () => {
  test('tells observers of each band that comes and goes, and of nothing else', async () => {
    const heard: unknown[] = [];
    onTestFinished(
      addAccessoryStorageObserver({
        onAccessoryStored: ({ name }) => heard.push(name),
        onAccessoryRemoved: () => heard.push('removed'),
      }),
    );

    await removeStoredAccessory();
    await setStoredAccessory(band.accessory);
    await setStoredAccessory(bandWithScreen.accessory);
    expect(await getStoredAccessory()).toEqual(bandWithScreen.accessory);
    await removeStoredAccessory();

    expect(heard).toEqual(['Orvel Band 1A2B', 'removed', 'Orvel Vistel 3C4D', 'removed']);
    expect(await getStoredAccessory()).toBeNull();
    expect(bandInStore()?.accessory).toBeNull();
  });

  test('takes back that pairing was skipped, and the connection status follows it', async () => {
    band.pair();
    await setHasUserSkippedStoredAccessoryPairing(true);
    expect(await hasUserSkippedStoredAccessoryPairing()).toBe(true);

    await setStoredAccessory(band.accessory);

    expect(await hasUserSkippedStoredAccessoryPairing()).toBe(false);
    await vi.waitFor(() => expect(bandInStore()?.accessoryStatus).toBe('Connected'));
  });

  test("that can't be written doesn't stay in the store", async () => {
    steps.refuse('KeyValueStore.setMany');

    await expect(setStoredAccessory(band.accessory)).rejects.toBeDefined();
    expect(bandInStore()?.accessory).toBeNull();
  });

  test('knows its band by the identifier alone', async () => {
    expect(await isStoredAccessory(undefined, 'Caller')).toBe(false);
    band.pair();

    expect(await isStoredAccessory({ ...band.accessory, name: 'New' }, 'Caller')).toBe(true);
    expect(await isStoredAccessory(bandWithScreen.accessory, 'Caller')).toBe(false);
    expect(log.messages({ tag: 'Caller' })).toHaveLength(2);
  });

  test('is not taken for missing while the storage fails', async () => {
    storage.setFailing(true);

    await expect(getStoredAccessory()).rejects.toMatchObject({
      name: 'AccessoryStorageReadError',
      message: 'Failed to fetch accessory from Stowage',
      cause: expect.anything(),
    });
  });

  test.each(['{', '{"name":"x"}'])(
    'that reads %s is none, and can be replaced and removed',
    async (text) => {
      storage.set('StoredAccessory', text);
      expect(await getStoredAccessory()).toBeNull();
      await setStoredAccessory(band.accessory);
      expect(await getStoredAccessory()).toEqual(band.accessory);

      storage.set('StoredAccessory', text);
      await unpairStoredAccessory();
      expect(storage.get('StoredAccessory')).toBeNull();
    },
  );
});

describe('the device information', () => {
  test('of another form counts as missing and is left in storage', async () => {
    storage.set(INFORMATION_KEY, '{"name":"x"}');

    expect(await getStoredAccessoryDeviceInformation()).toBeNull();
    expect(storage.get(INFORMATION_KEY)).not.toBeNull();
  });

  test('that says nothing new touches neither storage nor store', async () => {
    await setStoredAccessoryDeviceInformation(band.deviceInformation());
    const onDispatch = vi.fn();
    subscribe(onDispatch);
    storage.setFailing(true);

    await setStoredAccessoryDeviceInformation(band.deviceInformation());

    expect(await getStoredAccessoryDeviceInformation()).toEqual(band.deviceInformation());
    expect(onDispatch).not.toHaveBeenCalled();
  });

  test('whose write failed is written with the next report, new or not', async () => {
    steps.refuse('KeyValueStore.setItem', 1);
    await expect(setStoredAccessoryDeviceInformation(band.deviceInformation())).rejects.toThrow(
      /./,
    );

    await setStoredAccessoryDeviceInformation(band.deviceInformation());

    startStore();
    expect(await getStoredAccessoryDeviceInformation()).toEqual(band.deviceInformation());
  });

  test.each([
    {
      change: 'a newer report',
      make: () =>
        setStoredAccessoryDeviceInformation({ ...band.deviceInformation(), batteryLevel: 5 }),
      level: 5,
    },
    { change: 'its removal', make: removeStoredAccessoryDeviceInforamtion, level: undefined },
  ])("that is read slowly doesn't undo $change", async ({ make, level }) => {
    band.pair();
    const stop = steps.stopAfter(`KeyValueStore.getItem ${INFORMATION_KEY}`);
    const reading = getStoredAccessoryDeviceInformation();
    await stop.reached;

    await make();
    stop.goOn();

    expect((await reading)?.batteryLevel).toBe(level);
    expect(bandInStore()?.deviceInformation?.batteryLevel).toBe(level);
  });
});
