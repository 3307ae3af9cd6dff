import { getStoredAccessory } from '#connectivity/accessory';
import {
  setRosselProfileFeatures,
  setTELVOProfileFeatures,
  transformToUserProfile,
} from '#connectivity/profile';
import type { ProfileChange, ProfileItem, UserProfile } from '#platform/persons';
import { describeError } from '#platform/utilities';
import { defaultGender, defaultYear } from '#ui/pickers';

import { log } from '../log';
import { applyChanges } from './applyChanges';

/** Height and weight are records of their own, which need none of the other fields. */
function fillGaps(profile: UserProfile, item: ProfileItem): UserProfile {
  if (item === 'Height' || item === 'Weight') return profile;
  const { birthYear = defaultYear, sex = defaultGender, rosselWrist = 'Left' } = profile;
  return { ...profile, birthYear, sex, rosselWrist };
}

async function writeToBand(changedFields: UserProfile): Promise<void> {
  const band = await getStoredAccessory();
  if (band) await setRosselProfileFeatures(band, transformToUserProfile(changedFields));
}

/**
 * The band gets the changed fields alone, the service the whole profile. What the service has is
 * saved: a band that is away gets it after the next sync.
 */
export async function writeProfile(
  changes: readonly ProfileChange[],
  currentProfile: UserProfile,
  item: ProfileItem,
): Promise<void> {
  const wholeProfile = fillGaps(applyChanges(currentProfile, changes), item);
  const bandWrite = writeToBand(applyChanges({}, changes)).catch((error: unknown) =>
    log.info(`The band gets the change later: ${describeError(error)}`),
  );
  try {
    await setTELVOProfileFeatures(transformToUserProfile(wholeProfile));
  } finally {
    // It could land on top of the next save.
    await bandWrite;
  }
}
