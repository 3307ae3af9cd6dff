// Values of earlier releases, which only supported one person, and stored their data under plain
// names.

import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../log';

const OWNER_KEY = 'onlyCopy:formerValuesOwner';
const NOBODY = '';

/**
 * The keys that say something about a person. Other values without an owner are deleted when their
 * domain reads them.
 */
const PERSONAL = [
  'GenerateHistoryMostRecentWeek',
  'VBCRecentScanTimeKey',
  'lab-notification-settings',
  'lab-result-viewed',
  'pfp-body-scan-dismiss',
  'pfp-intake-in-progress',
  'pfp-latest-intake-step',
];

async function noteOwner(owner: string): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(OWNER_KEY, owner);
  } catch (error) {
    log.error(`Can't note whose the earlier release's values are: ${describeError(error)}`);
  }
}

/**
 * Reads the text under a plain name. It belongs to the person who was current when this release
 * first asked, and to nobody else.
 */
export async function readFormerText(name: string, owner: string): Promise<string | null> {
  const stored = await RivuzePersistentStorage.multiGet([OWNER_KEY, name]);
  const formerOwner = stored[OWNER_KEY] ?? null;
  if (formerOwner === null) await noteOwner(owner);
  // If the value can't be deleted, at least nobody reads it.
  if (formerOwner === NOBODY && stored[name]) {
    await RivuzePersistentStorage.removeItem(name).catch(() => {});
  }
  return formerOwner === null || formerOwner === owner ? (stored[name] ?? null) : null;
}

/**
 * Deletes old values, for a deletion of the owner's data or another account's sign-in. If this
 * release has never asked for the owner, nobody knows whose they are, so they are deleted with any
 * sign-in.
 */
export async function removeFormerValues(isMeant: (owner: string) => boolean): Promise<void> {
  const owner = await RivuzePersistentStorage.getItem(OWNER_KEY).catch(() => null);
  if (owner && !isMeant(owner)) return;
  await noteOwner(NOBODY);
  await RivuzePersistentStorage.multiRemove(PERSONAL);
}
