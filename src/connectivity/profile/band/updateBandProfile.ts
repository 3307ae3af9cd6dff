import { DateTime } from 'luxon';

import { getConnectedAccessory } from '#connectivity/accessory';
import { meshLineClient, QueryProfileInfoForSettings } from '#platform/health-data';
import { isYoungerThan, ONE_DAY_MS } from '#platform/utilities';

import { retrieveDeviceAlgorithmInput } from '../service/retrieveDeviceAlgorithmInput';
import { transformToUserProfile } from '../UserProfile';
import { isEmpty, toSettingData, writeProfileSetting } from './profileSetting';
import { ProfileSyncState } from './ProfileSyncState';

async function fetchSettingData() {
  const [{ data }, algorithmInput] = await Promise.all([
    meshLineClient.query({ query: QueryProfileInfoForSettings, fetchPolicy: 'no-cache' }),
    retrieveDeviceAlgorithmInput(),
  ]);
  const profile = transformToUserProfile({
    ...data.userProfile,
    height: data.height.edges[0]?.amount,
    weight: data.weight.edges[0]?.amount,
  });
  return toSettingData(profile, algorithmInput?.calorieRestingHeartRate);
}

/** After a day it is sent all the same: a band that was reset doesn't say so. */
async function wasSentLately(state: object): Promise<boolean> {
  const [sent, sentAt] = await Promise.all([
    ProfileSyncState.getProfileState(),
    ProfileSyncState.getLastSyncTime(),
  ]);
  if (!sentAt || !isYoungerThan(sentAt.toMillis(), ONE_DAY_MS)) return false;
  return JSON.stringify(sent) === JSON.stringify(state);
}

/** Gives a connected band the profile that the service holds, unless it has that already. */
export async function updateBandProfile(): Promise<void> {
  const accessory = await getConnectedAccessory();
  if (!accessory) return;

  const settingData = await fetchSettingData();
  const state = { accessoryIdentifier: accessory.identifier, settingData };
  if (isEmpty(settingData) || (await wasSentLately(state))) return;

  await writeProfileSetting(accessory, settingData);
  await ProfileSyncState.setProfileState(state);
  await ProfileSyncState.setLastSyncTime(DateTime.now());
}
