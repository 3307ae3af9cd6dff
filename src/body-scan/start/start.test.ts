import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { openCaptureDirectory } from '../capture/directories';
import { RECENT_SCAN_TIME_KEY } from '../history';
import { IMAGES_VISIBILITY_KEY } from '../results/body/visibilityKeys';
import { startBodyScan } from './startBodyScan';

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test("a change of person takes the last one's choices along", async () => {
  startBodyScan();
  await RivuzePersistentStorage.setItem(IMAGES_VISIBILITY_KEY, 'true');
  await RivuzePersistentStorage.setItem(RECENT_SCAN_TIME_KEY, '2025-06-13T13:00:00Z');

  await Authentication.clearCurrentPersonId();

  await expect.poll(() => RivuzePersistentStorage.getItem(IMAGES_VISIBILITY_KEY)).toBeNull();
  expect(await RivuzePersistentStorage.getItem(RECENT_SCAN_TIME_KEY)).toBeNull();
});

test('a start deletes what a killed capture has filmed, and nothing of one that has begun', async () => {
  const { files } = simulatedPhone;
  files.put('/documents/bodyScanCaptures/killed/frontImage.jpg', { size: 3, content: 'b2xk' });
  const directory = await openCaptureDirectory('begun');
  files.put(`${directory}/preTwirl.mp4`, { size: 3 });

  startBodyScan();
  await expect.poll(() => files.paths()).toEqual([`${directory}/preTwirl.mp4`]);
});
