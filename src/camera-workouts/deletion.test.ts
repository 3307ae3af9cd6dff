/*
 * Checks which data survives a sign-out and which survives a deletion request. Each test starts
 * from the same filled phone, with files, stored values and state in memory, and calls the
 * manifest's handlers as the app would. What remains is then read back from all three places.
 */
import { beforeEach, expect, test } from 'vitest';

import { domainState, fileSystem, storage } from '#camera-workouts/base';
import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import { PROD_STORAGE_KEYS } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { removePersonRecords } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

const { files } = simulatedPhone;
const { prod, debug } = storage;
/**
 * Reads the key directly from the storage, where a missing value is null and not undefined.
 */
const readCompatibility = () =>
  RivuzePersistentStorage.getItem(PROD_STORAGE_KEYS.IS_DEVICE_COMPATIBLE);

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  // With this state, `endWorkout` returns at once and doesn't load the engine.
  domainState.next('inactive');
  const directory = await fileSystem.getDomainCachesDir();
  // One file that a sign-out must keep, and one recording that it must delete.
  files.put(`${directory}/assets/clip.mp4`, { size: 3 });
  files.put(`${directory}/camera_recordings/squat_1.mp4`, { size: 3 });
  // Set to false in memory and on the phone, so that a later true or undefined proves a reset.
  dispatch(aiwActionCreators.setIsFirstTimeUser(false));
  await prod.isFirstTimeUser.write(false);
  await prod.isVideoIngestionEnabled.write(true);
  await debug.isMockCamEnabled.write(true);
  await RivuzePersistentStorage.setItem(PROD_STORAGE_KEYS.IS_DEVICE_COMPATIBLE, 'true');
});

test('a sign-out removes what is of the person, and leaves what serves the next one', async () => {
  // Both run at the same time, so the outcome mustn't depend on which one finishes first.
  await Promise.all([aiwManifest.lifecycleHandler.onLogout(), removePersonRecords()]);

  // Together with the count below, this proves that the clip is the one file left.
  expect(files.paths().join()).toMatch(/clip\.mp4$/);
  expect(files.paths()).toHaveLength(1);
  expect(await prod.isFirstTimeUser.read()).toBeUndefined();
  expect(await prod.isVideoIngestionEnabled.read()).toBeUndefined();
  expect(getAiwState().profileState.isFirstTimeUser).toBe(true);
  expect(await readCompatibility()).toBe('true');
});

test('all goes with a deletion of all data, and nothing with any other', async () => {
  // Any scope but `All` returns before the first deletion.
  await aiwManifest.onAppDataDeletionRequested('Brask');
  expect(files.paths()).toHaveLength(2);
  expect(await prod.isFirstTimeUser.read()).toBe(false);

  await aiwManifest.onAppDataDeletionRequested('All');
  expect(files.paths()).toEqual([]);
  // A full deletion also takes the developer's options and the result of the phone's check, which
  // a sign-out leaves.
  expect(await debug.isMockCamEnabled.read()).toBeUndefined();
  expect(await readCompatibility()).toBeNull();
});
