import type { ProfileChange, ProfileItem } from '#platform/persons';

/**
 * Writes one item's changes, and nothing else: a name to the household's registry, all else to
 * service and band.
 */
export async function saveToProfile(
  changes: readonly ProfileChange[],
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
    await writeProfile(changes);
  }
}
