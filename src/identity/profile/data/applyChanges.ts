import type { ProfileChange, UserProfile } from '#platform/persons';

/** Later changes win. The name is the person's, and no part of the profile. */
export function applyChanges(profile: UserProfile, changes: readonly ProfileChange[]): UserProfile {
  return changes
    .filter(({ type, value }) => type !== 'name' && value !== undefined)
    .reduce((changed, { type, value }) => ({ ...changed, [type]: value }), profile);
}
