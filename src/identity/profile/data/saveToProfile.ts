import type { ProfileChange, ProfileItem, UserProfile } from '#platform/persons';

/**
 * Writes one item's changes: a name to the household's registry, all else to band and service.
 * The service replaces what it has, so `currentProfile` must be the whole, loaded profile. Screens
 * take `updateUserProfile`, which sees to that.
 */
export async function saveToProfile(
  changes: readonly ProfileChange[],
  currentProfile: UserProfile,
  item: ProfileItem,
): Promise<void> {
  // Both are loaded late: this file runs at every start, and the band's codec is large.
  if (item === 'Name') {
    const name = changes.find((change) => change.type === 'name')?.value;
    if (name === undefined) return;
    const { updatePersonName } = await import('./updatePersonName');
    await updatePersonName(name);
  } else {
    const { writeProfile } = await import('./writeProfile');
    await writeProfile(changes, currentProfile, item);
  }
}
