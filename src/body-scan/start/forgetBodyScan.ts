import { RivuzePersistentStorage } from '#platform/utilities';

import { RECENT_SCAN_TIME_KEY } from '../history';
import { DISCLAIMER_KEY } from '../onboarding/checks/disclaimerKey';
import {
  AVATAR_VISIBILITY_KEY,
  IMAGES_VISIBILITY_KEY,
  MEASUREMENTS_VISIBILITY_KEY,
} from '../results/body/visibilityKeys';
import { SEEN_KEYS } from '../results/landing/seenKeys';

/** For a sign-out and a change of person. The scans' files have their owner. */
export async function forgetBodyScan(): Promise<void> {
  await RivuzePersistentStorage.multiRemove([
    RECENT_SCAN_TIME_KEY,
    MEASUREMENTS_VISIBILITY_KEY,
    IMAGES_VISIBILITY_KEY,
    AVATAR_VISIBILITY_KEY,
    DISCLAIMER_KEY,
    ...Object.values(SEEN_KEYS),
  ]);
}
