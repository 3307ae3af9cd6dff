import { DateTime } from 'luxon';

import type { ProfileChange, ProfileItem, UserProfile } from '#platform/persons';
import {
  defaultEthnicity,
  defaultGender,
  defaultHeight,
  defaultWeight,
  defaultYear,
} from '#ui/pickers';

import { birthDateChanges, birthDateOf } from '../rules/birthDate';

const DEFAULTS = {
  Sex: { type: 'sex', value: defaultGender },
  RosselWrist: { type: 'rosselWrist', value: 'Left' },
  Height: { type: 'height', value: defaultHeight },
  Weight: { type: 'weight', value: defaultWeight },
  Ethnicity: { type: 'ethnicity', value: defaultEthnicity },
} as const satisfies Partial<Record<ProfileItem, ProfileChange>>;

/**
 * What the picker shows if the profile doesn't have the item. It counts as chosen, as nobody could
 * save exactly that value otherwise. If the profile has the item, only the person changes it.
 */
export function defaultSelection(item: ProfileItem, profile: UserProfile): ProfileChange[] {
  if (item === 'Name') return [];
  if (item !== 'Birthdate') return profile[DEFAULTS[item].type] ? [] : [DEFAULTS[item]];
  if (birthDateOf(profile)) return [];
  return birthDateChanges(DateTime.utc(profile.birthYear ?? defaultYear).toJSDate());
}
