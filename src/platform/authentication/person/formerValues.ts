// Earlier releases knew one person only, and kept what is theirs under a bare name.

import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { log } from '../log';

const OWNER_KEY = 'onlyCopy:formerValuesOwner';
const NOBODY = '';

/**
 * Those that tell something of a person. Any other that is nobody's goes when its domain asks for
 * it.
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
 * The text under a bare name. It's for who was current when this release first asked, and nobody
 * else.
 */
export async function readFormerText(name: string, owner: string): Promise<string | null> {
  const stored = await RivuzePersistentStorage.multiGet([OWNER_KEY, name]);
  const formerOwner = stored[OWNER_KEY] ?? null;
  if (formerOwner === null) await noteOwner(owner);
  // One that stays all the same is read by nobody.
  if (formerOwner === NOBODY && stored[name]) {
    await RivuzePersistentStorage.removeItem(name).catch(() => {});
  }
  return formerOwner === null || formerOwner === owner ? (stored[name] ?? null) : null;
}

/**
 * For a deletion of the owner's data, and for another account's sign-in. If this release has never asked
 * before, nobody can tell whose they are: then they go with any sign-in.
 */
export async function removeFormerValues(isMeant: (owner: string) => boolean): Promise<void> {
  const owner = await RivuzePersistentStorage.getItem(OWNER_KEY).catch(() => null);
  if (owner && !isMeant(owner)) return;
  await noteOwner(NOBODY);
  await RivuzePersistentStorage.multiRemove(PERSONAL);
}
