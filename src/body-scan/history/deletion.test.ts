import { beforeEach, expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import { setCloudStorageOptInSetting } from '../common';
import { rivuzeVbcManifest } from '../manifest';
import { MAYA, newScan, startHistory } from './history.fixtures';
import { populateAllSessions, resolveScanAssets, VbcAssetService } from './index';

const { files, steps } = simulatedPhone;

beforeEach(startHistory);

test('what still comes from the backup is deleted too', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  const [scan] = await populateAllSessions();
  if (!scan) throw new Error('There is no scan.');
  await setCloudStorageOptInSetting(true);
  const stop = steps.stopBefore('Files.download');
  const late = resolveScanAssets(scan, false);
  await stop.reached;

  await rivuzeVbcManifest.onAppDataDeletionRequested('All');
  // This opens the directories again.
  await VbcAssetService.getConsumedStorageSize();
  stop.goOn();
  await late;
  expect(files.paths()).toEqual([]);
});

/** Each start is a run of its own, as a killed run never gets an answer. */
const start = () =>
  launch(async () => {
    const [{ openStore }, { rivuzeVbcManifest: manifest }, history] = await Promise.all([
      import('./history.fixtures'),
      import('../manifest'),
      import('./index'),
    ]);
    openStore();
    return { ...history, manifest };
  });

test('deleted scans are gone at once, also after a restart, though the cloud needs a while', async () => {
  simulatedHealthData.addBodyScans(MAYA, 12);
  files.put('/documents/photo.jpg', { size: 3 });
  const { manifest, ...history } = await start();
  await history.VbcAssetService.moveAssetToCache('/documents/photo.jpg', 'scan-frontImage.jpg');
  await history.VbcAssetService.keepPendingAssets('scan');

  await manifest.onPrepareForAppDataDeletionRequested('VBC');
  // The cloud hasn't deleted the scans yet.
  expect(await history.populateAllSessions()).toHaveLength(11);
  await manifest.onAppDataDeletionRequested('Verrin');
  expect(files.paths()).toHaveLength(1);

  await manifest.onAppDataDeletionRequested('VBC');
  expect([history.getVbcScans().size, files.paths()]).toEqual([0, []]);
  expect(await history.populateAllSessions()).toEqual([]);

  const restarted = await start();
  await restarted.storeVisualBodyComposition({
    ...newScan('new'),
    startTime: new Date().toISOString(),
  });
  expect(await restarted.populateAllSessions()).toMatchObject([{ sessionId: 'new' }]);
});
