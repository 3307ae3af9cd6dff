import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setCloudStorageOptInSetting } from '../common';
import { MAYA, newScan, startHistory } from './history.fixtures';
import {
  deleteScanAssets,
  fetchMostRecentScans,
  getImageAssets,
  getRenderingAssets,
  getVbcScans,
  resolveScanAssets,
  saveAssetsToCameraRoll,
  storeVisualBodyComposition,
  VbcAssetService,
} from './index';

const { files, metrics, photoLibrary } = simulatedPhone;
let session = '';
let count = 0;

function heldScan() {
  const scan = getVbcScans().get(session);
  if (!scan) throw new Error('The scan is not held.');
  return scan;
}
const states = () => getImageAssets(heldScan()).map(({ state }) => state);

async function keepPhotos(...sides: string[]) {
  for (const side of sides) {
    files.put('/documents/photo.jpg', { size: 3 });
    const assetId = `${session}-${side}Image.jpg`;
    await VbcAssetService.moveAssetToCache('/documents/photo.jpg', assetId);
  }
  await VbcAssetService.keepPendingAssets(session);
}

beforeEach(async () => {
  await startHistory();
  count += 1;
  session = `scan-${count}`;
  await storeVisualBodyComposition(newScan(session));
  await fetchMostRecentScans();
});

describe("a scan's files", () => {
  test('are found on the phone, and stay found when the history is refreshed', async () => {
    await keepPhotos('front', 'back');
    await resolveScanAssets(heldScan(), false);
    await fetchMostRecentScans();
    expect(getImageAssets(heldScan()).map(({ fileUri }) => fileUri)).toEqual(
      files.paths().map((path) => `file://${path}`),
    );
  });

  test('that are missing are looked for again only when asked to', async () => {
    await keepPhotos('front');
    await resolveScanAssets(heldScan(), false);
    expect(states()).toEqual(['RESOLVED', 'FAILED']);

    await keepPhotos('back');
    await resolveScanAssets(heldScan(), false);
    expect(states()).toEqual(['RESOLVED', 'FAILED']);
    await resolveScanAssets(heldScan(), true);
    expect(states()).toEqual(['RESOLVED', 'RESOLVED']);
  });

  test('come back from the backup of who has one', async () => {
    simulatedHealthData.addBodyScans(MAYA, 1);
    await fetchMostRecentScans();
    session = getVbcScans().keySeq().last() ?? '';
    await setCloudStorageOptInSetting(true);

    simulatedCloud.service('bodyBackup').refuse(503);
    await resolveScanAssets(heldScan(), false);
    expect(new Set(states())).toEqual(new Set(['FAILED']));

    simulatedCloud.service('bodyBackup').refuse(503, 0);
    await resolveScanAssets(heldScan(), true);
    expect(getImageAssets(heldScan()).map(({ descriptor }) => descriptor)).toEqual([
      'front',
      'left',
      'back',
      'right',
    ]);
    expect(new Set(states())).toEqual(new Set(['RESOLVED']));
    expect(getRenderingAssets(heldScan())).toMatchObject({
      textureMapAsset: { state: 'RESOLVED' },
      verticesAsset: { state: 'RESOLVED' },
    });
  });

  test('are deleted, and it counts when some were not there', async () => {
    await keepPhotos('front', 'back');
    await deleteScanAssets(heldScan());
    await deleteScanAssets(heldScan());
    expect(files.paths()).toEqual([]);
    expect(metrics.values('vbc_delete_session_assets', 'SuccessRate')).toEqual([1, 0]);
  });

  test("go into the photo library, and a photo that isn't there is no success", async () => {
    await keepPhotos('front');
    await expect(saveAssetsToCameraRoll(heldScan())).rejects.toThrow("isn't on this phone");
    expect(photoLibrary.photos()).toHaveLength(1);

    await keepPhotos('back');
    await saveAssetsToCameraRoll(heldScan());
    expect(photoLibrary.photos()).toHaveLength(3);
  });
});
