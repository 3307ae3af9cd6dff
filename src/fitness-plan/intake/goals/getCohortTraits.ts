import { momentNow } from '#fitness-plan/base';
import type { UserProfile } from '#platform/persons';

/**
 * The age and sex that decide with whom somebody is compared. Undefined while the profile lacks one
 * of them.
 */
export function getCohortTraits({ sex, birthYear }: UserProfile) {
  if (!sex || !birthYear) return undefined;
  return { age: momentNow().year - birthYear, gender: sex.toLowerCase() };
}
