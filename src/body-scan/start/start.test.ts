import { beforeEach, expect, test } from 'vitest';

import { getActionCreators, dispatch, initializeStatumFromManifests } from '#core/store';
import { privacyManifest } from '#manifest/identity/privacy';
import { removePersonRecords } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';

import { openCaptureDirectory } from '../capture/directories';
import { setCloudStorageOptInSetting } from '../common';
import { VbcAssetService } from '../history';
import { MAYAS_FILES } from '../history/history.fixtures';
import { startBodyScan } from './startBodyScan';

const { files, storage } = simulatedPhone;

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({ privacyDomain: privacyManifest });
});

test('a start deletes what a killed capture has filmed, and nothing of one that has begun', async () => {
  files.put('/documents/bodyScanCaptures/killed/frontImage.jpg', { size: 3, content: 'b2xk' });
  const directory = await openCaptureDirectory('begun');
  files.put(`${directory}/preTwirl.mp4`, { size: 3 });

  startBodyScan();
  await expect.poll(() => files.paths()).toEqual([`${directory}/preTwirl.mp4`]);
});

test.each([
  ['go with a sign-out', true, 0],
  ['stay once the backup was turned off, which deletes it', false, 1],
])('photos that are backed up %s', async (_, isStillOn, count) => {
  startBodyScan();
  const photo = `${MAYAS_FILES}/kept/photo`;
  files.put(photo, { size: 3 });
  await setCloudStorageOptInSetting(true);
  await VbcAssetService.noteBackup([photo]);

  const settings = { vbcOptInCloudStorage: isStillOn };
  dispatch(getActionCreators().setPrivacySettingsContent(settings));
  await expect.poll(() => Object.keys(storage.entries()).join().includes('photo')).toBe(isStillOn);
  await removePersonRecords();

  expect(files.paths()).toHaveLength(count);
});
