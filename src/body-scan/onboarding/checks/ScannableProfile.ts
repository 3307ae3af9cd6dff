import type { Gender } from '#platform/health-data';

import { isUnderAge, type RivuzeProfile } from '../../common';
import type { ProfileRestrictionType } from '../../common/views';

/** A profile with all that nobody is asked for right before a scan. */
export interface ScannableProfile extends RivuzeProfile {
  ageInYears: number;
  gender: Gender;
  heightMeters: number;
}

/** The first value that a record of the history can't do without, and that isn't there. */
export function findMissing(profile: RivuzeProfile): ProfileRestrictionType | undefined {
  if (!profile.ageInYears) return 'age';
  if (!profile.heightMeters) return 'height';
  return profile.gender ? undefined : 'sex';
}

/** For a weight that is entered by hand. */
export const isComplete = (profile: RivuzeProfile): profile is ScannableProfile =>
  findMissing(profile) === undefined;

/** Why this person can't take a scan. */
export const findRestriction = (profile: RivuzeProfile): ProfileRestrictionType | undefined =>
  isUnderAge(profile) ? 'age' : findMissing(profile);

export const isScannable = (profile: RivuzeProfile): profile is ScannableProfile =>
  findRestriction(profile) === undefined;
