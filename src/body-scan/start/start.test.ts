import { beforeEach, expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { RivuzePersistentStorage } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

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
