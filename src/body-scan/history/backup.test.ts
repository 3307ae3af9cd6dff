import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication, forgetCopies, removePersonRecords } from '#platform/authentication';
import { bodyBackupOf, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled, launch } from '#simulator/testing';

import { setCloudStorageOptInSetting } from '../common';
import { rivuzeVbcManifest } from '../manifest';
import { MAYA, newScan, startHistory, THEO } from './history.fixtures';
import { backUpScans, leaveBackup, storeVisualBodyComposition, VbcAssetService } from './index';

const { appState, files, network, steps } = simulatedPhone;
const service = simulatedCloud.service('bodyBackup');

beforeEach(startHistory);

async function takeScan(session: string) {
  for (const side of ['front', 'back']) {
    files.put('/documents/photo.jpg', { size: 3, content: 'b2xk' });
    await VbcAssetService.moveAssetToCache('/documents/photo.jpg', `${session}-${side}Image.jpg`);
  }
  await storeVisualBodyComposition(newScan(session));
  await VbcAssetService.keepPendingAssets(session);
}

const sent = () => service.requests().filter(({ method }) => method === 'PUT').length;
const backedUp = () => bodyBackupOf(MAYA).map(({ sessionId }) => sessionId);

test('who turns the backup on later has all scans of this phone in it, each file once', async () => {
  await takeScan('first');
  await takeScan('second');
  await backUpScans();
  expect(backedUp()).toEqual([]);

  await setCloudStorageOptInSetting(true);
  await Promise.all([backUpScans(), backUpScans()]);
  expect(backedUp().toSorted()).toEqual(['first', 'first', 'second', 'second']);
  expect(sent()).toBe(4);

  // An earlier version hasn't noted which files are in the backup.
  await forgetCopies();
  await takeScan('third');
  await backUpScans();
  expect(sent()).toBe(6);
  await removePersonRecords();
  expect(files.paths()).toEqual([]);
});

test('a sign-out leaves the photos whose backup was turned off on another phone', async () => {
  await takeScan('kept');
  await setCloudStorageOptInSetting(true);
  await backUpScans();
  await setCloudStorageOptInSetting(false);
  await Authentication.setCurrentPersonId(THEO);
  await Authentication.setCurrentPersonId(MAYA);
  await backUpScans();
  await removePersonRecords();
  expect(files.paths()).toHaveLength(2);
});

test.each([
  ['on this phone', () => leaveBackup()],
  ['on another phone', async () => {}],
])(
  'turned off %s, the backup gets no more photos, and keeps none that come late',
  async (_, hear) => {
    await takeScan('first');
    await takeScan('second');
    await setCloudStorageOptInSetting(true);
    const upload = steps.stopBefore('Files.upload');
    const backup = backUpScans();
    await upload.reached;
    await setCloudStorageOptInSetting(false);
    const left = hear();
    upload.goOn();
    await Promise.all([backup, left]);
    expect(backedUp()).toEqual([]);
    expect(sent()).toBeLessThan(3);
    await removePersonRecords();
    expect(files.paths()).toHaveLength(4);
  },
);

test('a deletion waits for the photos on their way to the backup, and no other follows', async () => {
  await takeScan('deleted');
  await takeScan('deleted too');
  await setCloudStorageOptInSetting(true);
  const upload = steps.stopBefore('Files.upload');
  const backup = backUpScans();
  await upload.reached;
  const preparation = rivuzeVbcManifest.onPrepareForAppDataDeletionRequested('VBC');
  await vi.dynamicImportSettled();
  expect(await hasSettled(preparation)).toBe(false);
  upload.goOn();
  await preparation;
  expect(await hasSettled(backup)).toBe(true);
  expect(backedUp()).toHaveLength(2);
});

// This test is the last one, as it cuts off the file's own imports.
test('what waits for its backup is sent when the network is back, and when its person is', async () => {
  await takeScan('late');
  await setCloudStorageOptInSetting(true);
  service.refuse(413);
  network.goOffline();
  await launch(async () => {
    const { openStore } = await import('./history.fixtures');
    openStore();
    (await import('../start/startBodyScan')).startBodyScan();
  });
  network.goOnline();
  await expect.poll(sent).toBe(2);
  service.recover();
  appState.set('background');
  appState.set('active');
  await expect.poll(backedUp).toEqual(['late', 'late']);
});
