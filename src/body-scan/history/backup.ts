import { listFiles } from '#native/files';
import {
  createPersonCheck,
  createPersonMemory,
  findOnlyCopies,
  forgetCopies,
} from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  isKnownToBeOffline,
} from '#platform/utilities';

import { newPrivacyContextToken, saveSessionAssets, type SessionFile } from '../cloud';
import { getCloudStorageOptInSetting } from '../common';
import { fetchMostRecentScans, populateAllSessions } from './pages';
import { isPart, openPlaces } from './places';
import { openCache, VbcAssetService } from './VbcAssetService';

const log = createLogger('VbcCloudStorage');

const inTurn = createSerialQueue();
let round = new AbortController();

/** Whether this run has asked if the person still has a backup. */
const choice = createPersonMemory<{ isKnown?: boolean }>(() => ({}));

async function backUpSession(
  sessionId: string,
  files: readonly SessionFile[],
  owner: AbortSignal,
): Promise<void> {
  const token = newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled: true } });
  await saveSessionAssets(sessionId, files, token, owner);
  await VbcAssetService.noteBackup(files.map(({ path }) => path));
}

async function backUp(owner: AbortSignal): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const { kept } = await openPlaces();
  const files = (await listFiles(kept)).filter((file) => !isPart(file));
  const unsaved = new Set(await findOnlyCopies(files.map(({ name }) => `${kept}/${name}`)));
  const asked = choice.get();
  if (files.length === 0 || (unsaved.size === 0 && asked.isKnown)) return;

  const isWanted = await getCloudStorageOptInSetting();
  ensureSamePerson();
  asked.isKnown = true;
  // Another phone may have turned it off, which deletes it: a sign-out must leave the files here.
  if (!isWanted) return forgetCopies();
  if (unsaved.size === 0) return;

  // What was deleted elsewhere must not return.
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
      await backUpSession(sessionId, lacking, owner);
    } catch (error) {
      log.warn(`The scan ${sessionId} is still to be backed up: ${describeError(error)}`);
      if (await isKnownToBeOffline()) return;
    }
  }
}

/** Sends what only this phone has of the person's scans to the backup, if they want one. */
export function backUpScans(): Promise<void> {
  return inTurn(() => backUp(round.signal));
}

/** For a deletion, or a picture might reach the backup after it. */
export async function stopBackup(): Promise<void> {
  round.abort();
  await inTurn(async () => {});
  round = new AbortController();
}
