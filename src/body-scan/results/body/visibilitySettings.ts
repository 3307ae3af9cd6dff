import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

// Keeps what the person has chosen to see of their scans, even after a sign-out.
export const MEASUREMENTS_VISIBILITY_KEY = 'isMeasurementVisible';
export const IMAGES_VISIBILITY_KEY = 'isImageVisible';
const AVATAR_VISIBILITY_KEY = 'isAvatarVisible';

const HIDDEN_AT_FIRST: readonly string[] = [IMAGES_VISIBILITY_KEY, AVATAR_VISIBILITY_KEY];

const settingOf = (key: string) => createPersonRecord(key, v.boolean(), { isOnlyCopy: true });

/** Reads one of these choices. Rejects if that fails. */
export async function fetchVisibilitySetting(key: string): Promise<boolean> {
  return (await settingOf(key).read()) ?? !HIDDEN_AT_FIRST.includes(key);
}

export const storeVisibilitySetting = (key: string, value: boolean): Promise<void> =>
  settingOf(key).write(value);

/** Deletes the choices. From the next start on, everything is as at first. */
export const removeVisibilitySettings = () =>
  Promise.all(
    [MEASUREMENTS_VISIBILITY_KEY, IMAGES_VISIBILITY_KEY].map((key) => settingOf(key).remove()),
  );
