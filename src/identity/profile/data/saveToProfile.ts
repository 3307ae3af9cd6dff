import type { ProfileChange, ProfileItem } from '#platform/persons';

/**
 * Saves the changes of one item. A name goes to the household's registry, and everything else to
 * the service and the band.
 */
export async function saveToProfile(
  changes: readonly ProfileChange[],
  item: ProfileItem,
): Promise<void> {
  // Both modules are loaded late, as this file runs at every start, and the band's codec is large.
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
