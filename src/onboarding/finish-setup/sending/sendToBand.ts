import { getStoredAccessory, hasUserSkippedStoredAccessoryPairing } from '#connectivity/accessory';
import {
  setRosselProfileFeatures,
  transformToUserProfile,
  type UserProfile,
} from '#connectivity/profile';
import { waitForRunningOta } from '#onboarding/ota';
import { getChosenDeviceName } from '#onboarding/progress';
import { getFeatureTreatments } from '#platform/configuration';
import { describeError, executeWithTimeout, FetchConsts, timeout } from '#platform/utilities';

import { finishDurations } from '../finishDurations';
import { readEnteredProfile } from './readEnteredProfile';
import { log } from './reports';

const FEATURE = 'BandSpecificOOBEWorkflows';
const DEVICE_KINDS: Partial<Record<string, string>> = { C: 'OtherDevice', T1: 'WearableDevice' };

async function isWearableChosen(): Promise<boolean> {
  if (await hasUserSkippedStoredAccessoryPairing()) return false;
  const device = await getChosenDeviceName();
  if (device !== 'rossel' && device !== 'qzv') return false;

  const { treatmentData } = await getFeatureTreatments({ features: [{ name: FEATURE }] });
  const kind = DEVICE_KINDS[treatmentData[FEATURE] ?? ''] ?? 'Unknown';
  log.debug(`shouldShowFeatureBasedOnFGS returns ${kind} for wearable specific features`);
  return kind === 'WearableDevice';
}

/**
 * Whether the chosen device needs the profile. If that can't be found out, it's false, as a band
 * also gets the profile after its next sync.
 */
function isSendProfileRequiredForChosenDevice(): Promise<boolean> {
  return executeWithTimeout(isWearableChosen, FetchConsts.DEFAULT_TIMEOUT).catch(
    (error: unknown) => {
      log.error(`Error getting chosen device for SendProfilePage. ${describeError(error)}`);
      return false;
    },
  );
}

/**
 * Completes the profile with the service's data, as a new band needs all of it. If the service
 * fails, the band only gets the answers, and the rest after a sync.
 */
async function completeProfile(staged: UserProfile): Promise<UserProfile> {
  try {
    const { known, entered } = await timeout(readEnteredProfile(), finishDurations.profileLimit);
    return transformToUserProfile({ ...known, ...entered });
  } catch (error) {
    log.warn(`The band's profile isn't completed by the service: ${describeError(error)}`);
    return staged;
  }
}

export async function sendToBand(profile: UserProfile): Promise<void> {
  if (!(await isSendProfileRequiredForChosenDevice())) return;

  // During an update or the restart after it, the band can't be reached, which is no error.
  await waitForRunningOta();
  const band = await getStoredAccessory();
  if (!band) throw new Error('No band is paired.');
  const wholeProfile = await completeProfile(profile);
  await timeout(setRosselProfileFeatures(band, wholeProfile), finishDurations.bandLimit);
}
