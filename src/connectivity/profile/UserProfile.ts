import type { StagedUserProfile } from '#core/store';
import { createCustomError } from '#platform/utilities';

/** A person's profile under the band's names. Any field may be missing. */
export interface UserProfile {
  gender?: string | null;
  birthYear?: number | null;
  /** From 1 to 12. */
  birthMonth?: number | null;
  birthDay?: number | null;
  /** The wrist that wears the band. */
  deviceLocation?: 'Left' | 'Right' | null;
  /** In metres. */
  height?: number | null;
  /** In kilograms. */
  weight?: number | null;
  ethnicity?: string | null;
}

/** As onboarding stages it, the editor changes it or the health data service answers it. */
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

/** Nothing for one that is missing or zero, which is how "not entered" arrives. */
export function readMeasurement(
  profile: UserProfile,
  field: 'height' | 'weight',
): number | undefined {
  const amount = profile[field] ?? 0;
  if (Number.isFinite(amount) && amount >= 0) return amount || undefined;
  throw new InvalidProfileError(`The profile's ${field} is no measurement.`);
}
