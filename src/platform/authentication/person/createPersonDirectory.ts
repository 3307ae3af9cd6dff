import { deleteFile, fromFileName, listFiles, openDirectory, toFileName } from '#native/files';
import { ONE_DAY_MS, RivuzePersistentStorage } from '#platform/utilities';

import { directedId } from '../session/signedInIds';
import { createPersonCheck } from './createPersonCheck';
import { getCurrentPersonId } from './currentPerson';

/**
 * The directory of all persons' files. It has a directory for each account, with one for each of
 * its persons.
 */
const ROOT = 'personFiles';
/** The prefix of the keys that mark copies. The path of a file within the root follows. */
const COPY_PREFIX = 'personFileCopy:';
/**
 * The name of a directory that counts the days on which the phone was used without this account,
 * with an entry for each. No person's directory has such a name.
 */
const DAYS_AWAY = '=away';
const MOST_DAYS_AWAY = 90;

/** The path of the current person's directory within the root. */
async function findOwnPlace(): Promise<string> {
  const ensureSamePerson = createPersonCheck();
  const personId = await getCurrentPersonId();
  if (!personId) throw new Error('Nobody is signed in who could have files.');
  const account = toFileName(await directedId.get());
  ensureSamePerson();
  return `${account}/${toFileName(personId)}`;
}

/**
 * Creates a directory for files of the current person. It answers the name for `openDirectory`, and
 * rejects when nobody is current.
 *
 * Its files are only copies: they outlast a sign-out and other accounts, for their owner alone, and
 * are deleted when the person deletes all their data, or stays away for months. Files that
 * `noteCopies` has named are deleted with the sign-out.
 */
export function createPersonDirectory(name: string): () => Promise<string> {
  return async () => `${ROOT}/${await findOwnPlace()}/${name}`;
}

/** Marks files of the current person as copies, because they can be loaded again from elsewhere. */
export async function noteCopies(paths: readonly string[]): Promise<void> {
  const root = await openDirectory(ROOT);
  const keys = paths.map((path) => COPY_PREFIX + path.slice(root.length + 1));
  await RivuzePersistentStorage.multiSet(Object.fromEntries(keys.map((key) => [key, 'true'])));
}

async function findCopies(place = ''): Promise<string[]> {
  const keys = await RivuzePersistentStorage.getAllKeys();
  return keys.filter((key) => key.startsWith(COPY_PREFIX + place));
}

/** Finds the files that exist nowhere else, as far as `noteCopies` was told. */
export async function findOnlyCopies(paths: readonly string[]): Promise<string[]> {
  const root = await openDirectory(ROOT);
  const noted = new Set(await findCopies());
  return paths.filter((path) => !noted.has(COPY_PREFIX + path.slice(root.length + 1)));
}

/** Removes the marks of all copies of the current person. */
export async function forgetCopies(): Promise<void> {
  const keys = await findCopies(`${await findOwnPlace()}/`);
  if (keys.length > 0) await RivuzePersistentStorage.multiRemove(keys);
}

/** Deletes the copies of all persons at a sign-out. */
export async function removeCopies(): Promise<void> {
  const keys = await findCopies();
  if (keys.length === 0) return;
  const root = await openDirectory(ROOT);
  await Promise.all(keys.map((key) => deleteFile(`${root}/${key.slice(COPY_PREFIX.length)}`)));
  await RivuzePersistentStorage.multiRemove(keys);
}

/** Deletes all files of the current person, for a deletion of all data. */
export async function removeOwnFiles(): Promise<void> {
  await deleteFile(`${await openDirectory(ROOT)}/${await findOwnPlace()}`);
}

interface Account {
  directedId: string;
  personIds: string[];
}

/**
 * Finds accounts that don't come back, because nothing can wait for them forever. Call it at each
 * start. It counts days of use, because a phone's clock may jump. The directories are also the list
 * of all accounts and their persons, so the current person gets one even without files.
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

/**
 * Deletes an account's directory. This has to be the last step: until then, the next start finds
 * the account again.
 */
export async function removeAccountFiles(directedId: string): Promise<void> {
  await deleteFile(`${await openDirectory(ROOT)}/${toFileName(directedId)}`);
}
