import { momentNow } from '#fitness-plan/base';
import type { UserProfile } from '#platform/persons';

/** What decides who somebody is compared with. Undefined, while the profile lacks some of it. */
export function getCohortTraits({ sex, birthYear }: UserProfile) {
  if (!sex || !birthYear) return undefined;
  return { age: momentNow().year - birthYear, gender: sex.toLowerCase() };
}
