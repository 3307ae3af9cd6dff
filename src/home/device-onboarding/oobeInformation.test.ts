import { DateTime } from 'luxon';
import { beforeEach, expect, test } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { FeatureDiscovery } from '#feature-discovery';
import { simulatedPhone } from '#simulator/phone';

import { getDeviceOobeDateTime, recordDeviceOobeInformation } from './index';
import { resetDeviceOobeInformationMap } from './oobeInformation';

const { storage, log } = simulatedPhone;

const KEY = 'device_oobe_information';
const MAY = '2025-05-01T10:00:00.000+02:00';
const JUNE = '2025-06-10T10:00:00.000+02:00';
const ROSSEL = ['rossel', { oobeDateTime: MAY }];

const dateOf = async (name: Parameters<typeof getDeviceOobeDateTime>[0]) =>
  (await getDeviceOobeDateTime(name))?.toISO();
const stored = (): unknown => JSON.parse(storage.get(KEY) ?? 'null');

beforeEach(resetDeviceOobeInformationMap);

test('two devices recorded at once are both stored, and known to the next lookup', async () => {
  expect(await dateOf('nocturo')).toBeUndefined();

  void recordDeviceOobeInformation('rossel', DateTime.fromISO(MAY));
  void recordDeviceOobeInformation('orvel_device_3', DateTime.fromISO(JUNE));

  expect([await dateOf('rossel'), await dateOf('nocturo')]).toEqual([MAY, JUNE]);
  expect(stored()).toEqual([ROSSEL, ['nocturo', { oobeDateTime: JUNE }]]);
});

test('a failed read costs no date, neither the new one nor those of other devices', async () => {
  storage.set(KEY, JSON.stringify([ROSSEL]));
  storage.setFailing(true);
  expect(await dateOf('nocturo')).toBeUndefined();
  storage.setFailing(false);
  expect(await dateOf('rossel')).toBe(MAY);

  simulatedPhone.steps.refuse(`KeyValueStore.getItem ${KEY}`, 1);
  await recordDeviceOobeInformation('qzv', DateTime.fromISO(JUNE));
  expect(stored()).toEqual([ROSSEL]);

  expect([await dateOf('qzv'), await dateOf('rossel')]).toEqual([JUNE, MAY]);
  expect(stored()).toEqual([ROSSEL, ['qzv', { oobeDateTime: JUNE }]]);
});

test('the store is read once', async () => {
  storage.set(KEY, JSON.stringify([ROSSEL]));
  await Promise.all([dateOf('rossel'), dateOf('nocturo')]);
  await dateOf('rossel');

  expect(simulatedPhone.metrics.values('readDeviceInfoFromCache', 'Success')).toEqual([1]);
});

test.each([
  ['store', 'rossel', true],
  ['store', 'qzv', false],
  ['debug', 'qzv', true],
  ['debug', 'nocturo', false],
] as const)('%s build, %s unrecorded: falls back on onboarding: %s', async (build, name, does) => {
  simulatedPhone.reset({ paired: true });
  simulatedPhone.build.setType(build);
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());

  expect(await dateOf(name)).toBeUndefined();
  expect(log.messages().some((line) => line.includes('oobeCompleteTime'))).toBe(does);

  const tracker = await FeatureDiscovery.storeOobeUpdateInFeatureDiscoveryTracker('complete');
  const date = await getDeviceOobeDateTime(name);
  expect(date?.toUTC().toISO()).toBe(does ? tracker.oobeCompleteTime : undefined);
});
