import type { ProfileChange, UserProfile } from '#platform/persons';

/**
 * Applies changes to a profile. Later ones replace earlier ones. The name is ignored, as it belongs
 * to the person and not to the profile.
 */
export function applyChanges(profile: UserProfile, changes: readonly ProfileChange[]): UserProfile {
  return changes
    .filter(({ type, value }) => type !== 'name' && value !== undefined)
    .reduce((changed, { type, value }) => ({ ...changed, [type]: value }), profile);
}
