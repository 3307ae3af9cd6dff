import type { Gender } from '#platform/health-data';

import type { RivuzeProfile } from '../../common';
import type { ProfileRestrictionType } from '../../common/views';

/** A profile with all that nobody is asked for right before a scan. */
export interface ScannableProfile extends RivuzeProfile {
  ageInYears: number;
  gender: Gender;
  heightMeters: number;
}

/** The first value that a result can't do without, and that isn't there. */
export function findRestriction(profile: RivuzeProfile): ProfileRestrictionType | undefined {
  if (!profile.ageInYears) return 'age';
  if (!profile.heightMeters) return 'height';
  return profile.gender ? undefined : 'sex';
}

export const isScannable = (profile: RivuzeProfile): profile is ScannableProfile =>
  findRestriction(profile) === undefined;
