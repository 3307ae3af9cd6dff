import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  DeviceLocationV1,
  GenderV1,
  retrieveAccessorySetting,
  SettingFeatureV1,
} from '#connectivity/settings';
import { Authentication } from '#platform/authentication';
import { meshLineClient } from '#platform/health-data';
import { ONE_DAY_MS, RivuzePersistentStorage } from '#platform/utilities';
import { simulatedHealthData } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { manifestUiUpdateListener, setRosselProfileFeatures } from '.';
import { MAYA, service } from './profile.fixtures';
import { retrieveDeviceAlgorithmInput } from './service/retrieveDeviceAlgorithmInput';

const { band, clock, log, metrics } = simulatedPhone;

const countWrites = () => band.state().receivedSettings.length;
const update = () => manifestUiUpdateListener.update({ traceId: 'trace', syncStartTime: 0 });

async function readBand() {
  const setting = await retrieveAccessorySetting(band.accessory, SettingFeatureV1.USER_PROFILE_V1);
  return setting?.settingData;
}

async function refresh() {
  metrics.clear();
  await update();
  await vi.waitFor(() =>
    expect(metrics.list('RivuzeAppShellUIUpdateListener.RefreshAndInvalidate')).toHaveLength(1),
  );
}

function answerRestingRate(amount: number) {
  const calorieRestingHeartRate = { amount, unit: 'BeatsPerMinute' };
  simulatedHealthData.answerNextWith('DeviceAlgorithmInput', {
    data: { deviceAlgorithmInput: { calorieRestingHeartRate } },
  });
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await Authentication.invalidateTokenCache();
  await meshLineClient.clearStore();
});

describe('a profile that is written to the band', () => {
  test('changes only the fields that it has', async () => {
    await setRosselProfileFeatures(band.accessory, {
      gender: 'Male',
      birthYear: 1980,
      deviceLocation: 'Right',
      height: 1.5,
      weight: 77,
    });
    await setRosselProfileFeatures(band.accessory, { height: 1.75 });

    expect(await readBand()).toEqual({
      gender: GenderV1.GENDER_MALE,
      birthYear: { value: 1980 },
      deviceLocation: DeviceLocationV1.DEVICE_LOCATION_RIGHT_WRIST,
      heightMeters: { value: 1.75 },
      weightKilograms: { value: 77 },
    });
  });

  test('fails when the band is away, unless it holds nothing for the band', async () => {
    band.leaveReach();
    await expect(setRosselProfileFeatures(band.accessory, { weight: 77 })).rejects.toThrow(
      'NOT_CONNECTED',
    );
    await setRosselProfileFeatures(band.accessory, { ethnicity: 'Other' });
  });
});

describe('after a sync', () => {
  test("the band gets the service's profile, once, and the sync doesn't wait", async () => {
    answerRestingRate(57.6);
    await update();
    expect(countWrites()).toBe(0);
    await refresh();

    expect(await readBand()).toMatchObject({
      gender: GenderV1.GENDER_FEMALE,
      birthYear: { value: 1991 },
      deviceLocation: DeviceLocationV1.DEVICE_LOCATION_LEFT_WRIST,
      weightKilograms: { value: 61.5 },
      restingHeartRateBeatsPerMinute: { value: 58 },
    });
    await refresh();
    expect(countWrites()).toBe(1);
  });

  test.each<[string, () => unknown]>([
    ['a change in the service', () => simulatedHealthData.setProfile(MAYA, { birthYear: 1990 })],
    ['a day', () => clock.set(Date.now() + ONE_DAY_MS)],
    ['a change on the band alone', () => setRosselProfileFeatures(band.accessory, { weight: 9 })],
    [
      'damage to the stored time',
      () => RivuzePersistentStorage.setItem('accessoryProfileSyncTime', 'x'),
    ],
  ])('it is sent again after %s', async (_, happen) => {
    await refresh();
    await happen();
    const before = countWrites();
    await refresh();
    expect(countWrites()).toBe(before + 1);
  });

  test('whoever is current next, and has no profile yet, inherits none', async () => {
    await refresh();
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await Authentication.setCurrentPersonId('person-theo');
    await refresh();

    expect(await readBand()).toEqual({
      gender: GenderV1.GENDER_UNKNOWN,
      birthYear: { value: 1995 },
      deviceLocation: DeviceLocationV1.DEVICE_LOCATION_UNKNOWN,
      heightMeters: { value: expect.closeTo(1.7) },
      weightKilograms: { value: 70 },
      restingHeartRateBeatsPerMinute: { value: 70 },
    });
  });

  test('a refusal is logged, and made good the next time', async () => {
    band.refuse('setAccessorySetting', 1);
    await refresh();
    expect(log.lines({ tag: 'AccessoryProfile' })).toHaveLength(1);

    await refresh();
    expect(countWrites()).toBe(1);
  });
});

describe('the resting heart rate', () => {
  test.each([
    [0, null],
    [14, null],
    [15, 15],
    [240, 240],
    [241, null],
  ])('of %i is taken as %s', async (amount, calorieRestingHeartRate) => {
    answerRestingRate(amount);
    expect(await retrieveDeviceAlgorithmInput()).toEqual({ calorieRestingHeartRate });
  });

  test("is nothing while the service fails, and then the service's", async () => {
    service.refuse(503, 3);
    expect(await retrieveDeviceAlgorithmInput()).toBeNull();
    expect((await retrieveDeviceAlgorithmInput())?.calorieRestingHeartRate).toBeGreaterThan(30);
  });
});
