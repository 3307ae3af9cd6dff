import type { Accessory } from '#connectivity/accessory';

import type { UserProfile } from '../UserProfile';
import { isEmpty, toSettingData, writeProfileSetting } from './profileSetting';
import { ProfileSyncState } from './ProfileSyncState';

/**
 * Writes a profile to the band, which keeps the values that are missing. Rejects when the band
 * doesn't accept them. If the band stores none of the fields, such as the ethnicity, it needn't be
 * connected.
 */
export async function setRosselProfileFeatures(
  accessory: Accessory,
  profile: UserProfile,
): Promise<void> {
  const settingData = toSettingData(profile);
  if (isEmpty(settingData)) return;

  // If the service doesn't get this change, the next update has to restore the band's profile.
  await ProfileSyncState.clearSyncState();
  await writeProfileSetting(accessory, settingData);
}
