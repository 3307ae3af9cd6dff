import { getStoredAccessory } from '#connectivity/accessory';
import {
  setRosselProfileFeatures,
  setTELVOProfileFeatures,
  transformToUserProfile,
} from '#connectivity/profile';
import type { ProfileChange, ProfileItem, UserProfile } from '#platform/persons';
import { defaultGender, defaultYear } from '#ui/pickers';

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

/** The band gets the changed fields alone, the service the whole profile. */
export async function writeProfile(
  changes: readonly ProfileChange[],
  currentProfile: UserProfile,
  item: ProfileItem,
): Promise<void> {
  const wholeProfile = fillGaps(applyChanges(currentProfile, changes), item);
  const writes = [
    writeToBand(applyChanges({}, changes)),
    setTELVOProfileFeatures(transformToUserProfile(wholeProfile)),
  ];

  // When one fails the other is waited for all the same, or it could land on top of the next save.
  await Promise.allSettled(writes);
  await Promise.all(writes);
}
