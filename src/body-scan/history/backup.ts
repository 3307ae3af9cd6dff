import * as v from 'valibot';

import { listFiles } from '#native/files';
import {
  createPersonCheck,
  createPersonMemory,
  createPersonRecord,
  findOnlyCopies,
  forgetCopies,
  noteCopies,
} from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  isKnownToBeOffline,
  ONE_HOUR_MS,
  ONE_SECOND_MS,
  timeout,
} from '#platform/utilities';

import {
  deleteSessionAssets,
  newPrivacyContextToken,
  saveSessionAssets,
  type SessionFile,
} from '../cloud';
import { getCloudStorageOptInSetting } from '../common';
import { fetchMostRecentScans, populateAllSessions } from './pages';
import { isPart, openPlaces } from './places';
import { openCache } from './VbcAssetService';

const log = createLogger('VbcCloudStorage');
const inTurn = createSerialQueue();
let round = new AbortController();

/**
 * When the service last said whether the person wants a backup. Another phone may have turned it
 * off since.
 */
const choice = createPersonMemory<{ knownAt?: number }>(() => ({}));
const CHOICE_HOLDS_MS = ONE_HOUR_MS;

/** A sign-out waits for this answer. */
const ANSWER_LIMIT_MS = 5 * ONE_SECOND_MS;

/**
 * Sessions whose photos were sent since the person's choice was last known. If the backup was
 * turned off meanwhile, it was emptied before they came, and nobody else would delete them there.
 */
const justSent = createPersonRecord('bodyScansJustSent', v.array(v.string()), { isOnlyCopy: true });

const tokenFor = (bodyBackupsEnabled: boolean) =>
  newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled } });

/**
 * Deletes photos that have reached the backup too late. A sign-out then leaves the phone's files,
 * which are the only ones again.
 */
async function endBackup(): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  await forgetCopies();
  const sessionIds = (await justSent.read()) ?? [];
  for (const sessionId of sessionIds) {
    ensureSamePerson();
    await deleteSessionAssets(sessionId, tokenFor(false));
  }
  if (sessionIds.length > 0) await justSent.write([]);
}

async function listKept(): Promise<string[]> {
  const { kept } = await openPlaces();
  return (await listFiles(kept))
    .filter((file) => !isPart(file))
    .map(({ name }) => `${kept}/${name}`);
}

/**
 * Sends a session's photos. Tells whether the person still had a backup when the last one had come.
 */
async function backUpSession(
  sessionId: string,
  files: readonly SessionFile[],
  owner: AbortSignal,
): Promise<boolean> {
  const ensureSamePerson = createPersonCheck();
  await justSent.write([...new Set([...((await justSent.read()) ?? []), sessionId])]);
  await saveSessionAssets(sessionId, files, tokenFor(true), owner);
  ensureSamePerson();
  if (!(await getCloudStorageOptInSetting())) return false;
  await noteCopies(files.map(({ path }) => path));
  // The sessions noted earlier are safe, as their backup hasn't been emptied either.
  await justSent.write([]);
  return true;
}

async function backUp(owner: AbortSignal): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const paths = await listKept();
  const unsaved = new Set(await findOnlyCopies(paths));
  const asked = choice.get();
  const isKnown = Date.now() - (asked.knownAt ?? 0) < CHOICE_HOLDS_MS;
  if (paths.length === 0 || (unsaved.size === 0 && isKnown)) return;

  const isWanted = await getCloudStorageOptInSetting();
  ensureSamePerson();
  asked.knownAt = Date.now();
  if (!isWanted) return endBackup();
  if (unsaved.size === 0) return;

  // Scans that were deleted elsewhere must not return.
  await fetchMostRecentScans();
  const scans = await populateAllSessions();
  const pathOf = await openCache();
  for (const { sessionId, assets } of scans) {
    const lacking = [...assets.keys()]
      .map((assetId) => ({ assetId, path: pathOf(assetId) }))
      .filter(({ path }) => unsaved.has(path));
    if (lacking.length === 0) continue;
    ensureSamePerson();
    if (owner.aborted) return;
    try {
      if (!(await backUpSession(sessionId, lacking, owner))) return await endBackup();
    } catch (error) {
      log.warn(`The scan ${sessionId} is still to be backed up: ${describeError(error)}`);
      if (await isKnownToBeOffline()) return;
    }
  }
}

/**
 * Sends those files of the person's scans that only this phone has to the backup, if they want one.
 */
export function backUpScans(): Promise<void> {
  return inTurn(() => backUp(round.signal));
}

/** Stops the backup before a deletion, as a picture might otherwise reach it afterwards. */
export async function stopBackup(): Promise<void> {
  round.abort();
  await inTurn(async () => {});
  round = new AbortController();
}

/**
 * Called when the person has turned the backup off: nothing more goes there, and nothing that was
 * on its way stays.
 */
export async function leaveBackup(): Promise<void> {
  // The notes go at once, even without a network.
  await forgetCopies();
  await stopBackup();
  await inTurn(async () => {
    const hasSent = ((await justSent.read()) ?? []).length > 0;
    if (hasSent && !(await getCloudStorageOptInSetting())) await endBackup();
  });
}

async function askForBackup(): Promise<void> {
  try {
    const paths = await listKept();
    const onlyCopies = new Set(await findOnlyCopies(paths));
    const copies = paths.filter((path) => !onlyCopies.has(path));
    if (copies.length === 0) return;
    await forgetCopies();
    if (await timeout(getCloudStorageOptInSetting(), ANSWER_LIMIT_MS)) await noteCopies(copies);
  } catch (error) {
    log.warn(`Nobody can tell whether there still is a backup: ${describeError(error)}`);
  }
}

let asking: Promise<void> | undefined;

/**
 * Checks the backup before a sign-out, which deletes files that are also in the backup. Another
 * phone may have emptied it a moment ago. So the phone's files stay until the service has said that
 * there still is a backup.
 */
export function confirmBackup(): Promise<void> {
  asking ??= askForBackup().finally(() => (asking = undefined));
  return asking;
}
