import type { Gender } from '#platform/health-data';

import { isUnderAge, type RivuzeProfile } from '../../common';
import type { ProfileRestrictionType } from '../../common/views';

/** A profile with everything that isn't asked for right before a scan. */
export interface ScannableProfile extends RivuzeProfile {
  ageInYears: number;
  gender: Gender;
  heightMeters: number;
}

/** Finds the first value that a record of the history needs, and the profile lacks. */
export function findMissing(profile: RivuzeProfile): ProfileRestrictionType | undefined {
  if (!profile.ageInYears) return 'age';
  if (!profile.heightMeters) return 'height';
  return profile.gender ? undefined : 'sex';
}

/** Whether the profile has everything for a weight that is entered by hand. */
export const isComplete = (profile: RivuzeProfile): profile is ScannableProfile =>
  findMissing(profile) === undefined;

/** Why this person can't take a scan. */
export const findRestriction = (profile: RivuzeProfile): ProfileRestrictionType | undefined =>
  isUnderAge(profile) ? 'age' : findMissing(profile);

export const isScannable = (profile: RivuzeProfile): profile is ScannableProfile =>
  findRestriction(profile) === undefined;
