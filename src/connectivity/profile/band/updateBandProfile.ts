import { DateTime } from 'luxon';

import { getConnectedAccessory } from '#connectivity/accessory';
import { Authentication, createPersonCheck } from '#platform/authentication';
import { meshLineClient, QueryProfileInfoForSettings } from '#platform/health-data';
import { isYoungerThan, ONE_DAY_MS } from '#platform/utilities';

import { retrieveDeviceAlgorithmInput } from '../service/retrieveDeviceAlgorithmInput';
import { transformToUserProfile } from '../UserProfile';
import { fillIn, toSettingData, writeProfileSetting } from './profileSetting';
import { ProfileSyncState } from './ProfileSyncState';

async function fetchSettingData() {
  const [{ data }, algorithmInput] = await Promise.all([
    meshLineClient.query({ query: QueryProfileInfoForSettings, fetchPolicy: 'network-only' }),
    retrieveDeviceAlgorithmInput(),
  ]);
  const profile = transformToUserProfile({
    ...data.userProfile,
    height: data.height.edges[0]?.amount,
    weight: data.weight.edges[0]?.amount,
  });
  return toSettingData(profile, algorithmInput?.calorieRestingHeartRate);
}

/**
 * Whether the band got the same profile within a day. After that it's sent again, as the band
 * doesn't report when it was reset.
 */
async function wasSentLately(sent: object | null, state: object): Promise<boolean> {
  const sentAt = await ProfileSyncState.getLastSyncTime();
  if (!sentAt || !isYoungerThan(sentAt.toMillis(), ONE_DAY_MS)) return false;
  return JSON.stringify(sent) === JSON.stringify(state);
}

/** Sends the service's profile to a connected band, unless it has that already. */
export async function updateBandProfile(): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const accessory = await getConnectedAccessory();
  if (!accessory) return;

  const personId = await Authentication.getCurrentPersonId();
  const sent = await ProfileSyncState.getProfileState();
  const isNewWearer = sent !== null && sent.personId !== personId;
  const settingData = fillIn(await fetchSettingData(), isNewWearer);
  const state = { accessoryIdentifier: accessory.identifier, settingData, personId };
  if (await wasSentLately(sent, state)) return;

  ensureSamePerson();
  await writeProfileSetting(accessory, settingData);
  await ProfileSyncState.setProfileState(state);
  await ProfileSyncState.setLastSyncTime(DateTime.now());
}
