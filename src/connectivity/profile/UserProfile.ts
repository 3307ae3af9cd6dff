import type { StagedUserProfile } from '#core/store';
import { createCustomError } from '#platform/utilities';

/** A person's profile under the band's names. Any field may be missing. */
export interface UserProfile {
  gender?: string | null;
  birthYear?: number | null;
  /** The month, from 1 to 12. */
  birthMonth?: number | null;
  birthDay?: number | null;
  /** The wrist on which the band is worn. */
  deviceLocation?: 'Left' | 'Right' | null;
  /** The height in meters. */
  height?: number | null;
  /** The weight in kilograms. */
  weight?: number | null;
  ethnicity?: string | null;
}

/** A profile as it comes from onboarding, the profile's editor or the health data service. */
type PersonProfile = { [Field in keyof StagedUserProfile]?: StagedUserProfile[Field] | null };

export function transformToUserProfile(person: PersonProfile): UserProfile {
  const { sex, birthYear, birthMonth, birthDay, rosselWrist, height, weight, ethnicity } = person;
  return {
    gender: sex,
    birthYear,
    birthMonth,
    birthDay,
    deviceLocation: rosselWrist,
    height,
    weight,
    ethnicity,
  };
}

const InvalidProfileError = createCustomError('InvalidProfileError');

/** Reads a height or weight. Undefined if it's missing or zero, which means "not entered". */
export function readMeasurement(
  profile: UserProfile,
  field: 'height' | 'weight',
): number | undefined {
  const amount = profile[field] ?? 0;
  if (Number.isFinite(amount) && amount >= 0) return amount || undefined;
  throw new InvalidProfileError(`The profile's ${field} is no measurement.`);
}
