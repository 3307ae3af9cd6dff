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

/** Whether this run has asked if the person still has a backup. */
const choice = createPersonMemory<{ isKnown?: boolean }>(() => ({}));

/**
 * Sessions whose photos were sent since the person's choice was last known. Turned off meanwhile, the
 * backup was emptied before they came, and nobody else would delete them there.
 */
const justSent = createPersonRecord('bodyScansJustSent', v.array(v.string()), { isOnlyCopy: true });

const tokenFor = (bodyBackupsEnabled: boolean) =>
  newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled } });

/** Deletes what has come late, and has a sign-out leave the phone's files: they are the only ones again. */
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

/** Answers whether the person still had a backup when the last photo had come. */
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
  // The others were sent before, and their backup hasn't been emptied either.
  await justSent.write([]);
  return true;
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
  if (!isWanted) return endBackup();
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
      if (!(await backUpSession(sessionId, lacking, owner))) return await endBackup();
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

/** For who has turned the backup off: nothing more goes there, and nothing that was on its way stays. */
export async function leaveBackup(): Promise<void> {
  // At once, without a network too.
  await forgetCopies();
  await stopBackup();
  await inTurn(async () => {
    const hasSent = ((await justSent.read()) ?? []).length > 0;
    if (hasSent && !(await getCloudStorageOptInSetting())) await endBackup();
  });
}
