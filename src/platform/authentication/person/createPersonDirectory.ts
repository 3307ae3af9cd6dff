import { deleteFile, fromFileName, listFiles, openDirectory, toFileName } from '#native/files';
import { ONE_DAY_MS, RivuzePersistentStorage } from '#platform/utilities';

import { directedId } from '../session/signedInIds';
import { createPersonCheck } from './createPersonCheck';
import { getCurrentPersonId } from './currentPerson';

/** It holds a directory for each account, and that one for each of its persons. */
const ROOT = 'personFiles';
/** Followed by the place of a file in the root. */
const COPY_PREFIX = 'personFileCopy:';
/**
 * In an account's directory, with one for each day on which the phone was used without it. No person's has
 * such a name.
 */
const DAYS_AWAY = '=away';
const MOST_DAYS_AWAY = 90;

/** The current person's place in the root. */
async function findOwnPlace(): Promise<string> {
  const ensureSamePerson = createPersonCheck();
  const personId = await getCurrentPersonId();
  if (!personId) throw new Error('Nobody is signed in who could have files.');
  const account = toFileName(await directedId.get());
  ensureSamePerson();
  return `${account}/${toFileName(personId)}`;
}

/**
 * A directory for files of the current person. The answer is its name for `openDirectory`, and rejects
 * when nobody is current.
 *
 * Its files are only copies: they outlast a sign-out and another account's turn, for their owner alone,
 * and go when the person deletes all their data, or stays away for months. Those that `noteCopies` has
 * named go with the sign-out.
 */
export function createPersonDirectory(name: string): () => Promise<string> {
  return async () => `${ROOT}/${await findOwnPlace()}/${name}`;
}

/** These files of a person's exist elsewhere too, from where they can be had again. */
export async function noteCopies(paths: readonly string[]): Promise<void> {
  const root = await openDirectory(ROOT);
  const keys = paths.map((path) => COPY_PREFIX + path.slice(root.length + 1));
  await RivuzePersistentStorage.multiSet(Object.fromEntries(keys.map((key) => [key, 'true'])));
}

async function findCopies(place = ''): Promise<string[]> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  return keys.filter((key) => key.startsWith(COPY_PREFIX + place));
}

/** Those of these files that exist nowhere else, as far as `noteCopies` was told. */
export async function findOnlyCopies(paths: readonly string[]): Promise<string[]> {
  const root = await openDirectory(ROOT);
  const noted = new Set(await findCopies());
  return paths.filter((path) => !noted.has(COPY_PREFIX + path.slice(root.length + 1)));
}

/** All files of the current person are only copies again. */
export async function forgetCopies(): Promise<void> {
  const keys = await findCopies(`${await findOwnPlace()}/`);
  if (keys.length > 0) await RivuzePersistentStorage.multiRemove(keys);
}

/** For a sign-out: what exists elsewhere too, of all persons. */
export async function removeCopies(): Promise<void> {
  const keys = await findCopies();
  if (keys.length === 0) return;
  const root = await openDirectory(ROOT);
  await Promise.all(keys.map((key) => deleteFile(`${root}/${key.slice(COPY_PREFIX.length)}`)));
  await RivuzePersistentStorage.multiRemove(keys);
}

/** For a deletion of all data. */
export async function removeOwnFiles(): Promise<void> {
  await deleteFile(`${await openDirectory(ROOT)}/${await findOwnPlace()}`);
}

interface Account {
  directedId: string;
  personIds: string[];
}

/**
 * For each start: the accounts that don't come back, as nothing waits for them for ever. It counts days of
 * use, as a phone's clock may jump. The directories are the list of all accounts and their persons, so
 * whoever is current gets one, also without files.
 */
export async function findForsakenAccounts(): Promise<Account[]> {
  const own = await findOwnPlace();
  await openDirectory(`${ROOT}/${own}`);
  const root = await openDirectory(ROOT);
  const [ownAccount] = own.split('/');
  await deleteFile(`${root}/${ownAccount}/${DAYS_AWAY}`);

  const forsaken: Account[] = [];
  for (const { name } of await listFiles(root)) {
    if (name === ownAccount) continue;
    await openDirectory(`${ROOT}/${name}/${DAYS_AWAY}/${Math.floor(Date.now() / ONE_DAY_MS)}`);
    const daysAway = await listFiles(`${root}/${name}/${DAYS_AWAY}`);
    if (daysAway.length <= MOST_DAYS_AWAY) continue;
    const persons = (await listFiles(`${root}/${name}`)).map((entry) => entry.name);
    forsaken.push({
      directedId: fromFileName(name),
      personIds: persons.filter((person) => person !== DAYS_AWAY).map(fromFileName),
    });
  }
  return forsaken;
}

/** The last that goes of it: until then the next start finds the account again. */
export async function removeAccountFiles(directedId: string): Promise<void> {
  await deleteFile(`${await openDirectory(ROOT)}/${toFileName(directedId)}`);
}
