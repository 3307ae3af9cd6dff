import type { Accessory } from '#connectivity/accessory';

import type { UserProfile } from '../UserProfile';
import { isEmpty, toSettingData, writeProfileSetting } from './profileSetting';
import { ProfileSyncState } from './ProfileSyncState';

/**
 * Writes the fields that the profile has to the band, which keeps the others. Rejects when the band
 * doesn't take them. For what no band holds, such as the ethnicity, it needn't be there.
 */
export async function setRosselProfileFeatures(
  accessory: Accessory,
  profile: UserProfile,
): Promise<void> {
  const settingData = toSettingData(profile);
  if (isEmpty(settingData)) return;

  // The service may not get this change. The next refresh then brings the band back in line.
  await ProfileSyncState.clearSyncState();
  await writeProfileSetting(accessory, settingData);
}
