import { encode } from 'js-base64';
import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { Authentication, createPersonCheck } from '#platform/authentication';
import { apiToImplementation } from '#platform/signed-requests';
import { retryableAsync } from '#platform/utilities';

import { fetchRemoteConfig } from '../common';
import { reach, withoutRepeating } from './failures';
import { fetchFile, sendFile, type Place } from './transfers';

interface PrivacyContext {
  privacyPref: { bodyBackupsEnabled?: boolean };
}

const BACKUPS_ENABLED = 'qelt1.orvel.env.privacy-pref.body-backups-enabled';
const SIGNING_PREFIX = 'UNSIGNED_PRIVACY_CONTEXT_OF_RIVUZE_BODY_SCAN_';

/** A token that tells the backup what the person has chosen. It's no proof of that. */
export function newPrivacyContextToken(
  { privacyPref }: PrivacyContext,
  signingText = `${SIGNING_PREFIX}${uuid()}`,
): string {
  const header = JSON.stringify({ alg: 'none', typ: 'JWT' });
  const claims = JSON.stringify({ [BACKUPS_ENABLED]: privacyPref.bodyBackupsEnabled });
  return [header, claims, signingText].map((text) => encode(text)).join('.');
}

/** A file of a scan, and where it lies on the phone. */
export interface SessionFile {
  assetId: string;
  path: string;
}

/**
 * Finds the places of a session and its files in the backup. The token stays the same for all of
 * them: after a change of person, pictures must not go into the next one's backup.
 */
async function open(sessionId: string, privacyContextToken: string) {
  const { backupEndpoint } = await fetchRemoteConfig();
  if (!backupEndpoint) throw new Error('There is no backup service.');
  const headers = {
    map: await Authentication.getAccessToken(),
    'x-privacy-context': privacyContextToken,
    'content-type': 'application/octet-stream',
  };
  return (...assetId: string[]): Place => ({
    url: [backupEndpoint, ...[sessionId, ...assetId].map(encodeURIComponent)].join('/'),
    headers,
  });
}

async function openBackup(...session: Parameters<typeof open>) {
  const ensureSamePerson = createPersonCheck();
  const placeOf = await retryableAsync(() => reach(() => open(...session)), 'VbcBackup.Open')();
  ensureSamePerson();
  return placeOf;
}

/** Tries to move every file. If one has failed, it rejects at the end. */
async function moveAll<File>(
  files: readonly File[],
  metricName: string,
  move: (file: File) => Promise<void>,
): Promise<void> {
  const outcomes = await Promise.allSettled(files.map(retryableAsync(move, metricName)));
  const failed = outcomes.find(({ status }) => status === 'rejected');
  if (failed?.status === 'rejected') throw failed.reason;
}

const Contents = v.object({ assets: v.array(v.object({ assetId: v.string() })) });

const request = { ...withoutRepeating, path: '', onArgs: () => ({}) } as const;

const listAssets = retryableAsync(async ({ url, headers }: Place): Promise<string[]> => {
  const ask = apiToImplementation(
    {
      ...request,
      name: 'listBodyScanBackup',
      method: 'GET',
      answer: Contents,
      authorize: async () => headers,
    },
    url,
    'VbcBackup',
  );
  return (await ask('bodyScan')).assets.map(({ assetId }) => assetId);
}, 'VbcBackup.List');

const deleteAssets = retryableAsync(async ({ url, headers }: Place): Promise<void> => {
  const ask = apiToImplementation(
    {
      ...request,
      name: 'deleteBodyScanBackup',
      method: 'DELETE',
      authorize: async () => headers,
    },
    url,
    'VbcBackup',
  );
  await ask('bodyScan');
}, 'VbcBackup.Delete');

/** Sends the files that the backup lacks, unless the owner gives up. */
export async function saveSessionAssets(
  sessionId: string,
  files: readonly SessionFile[],
  privacyContextToken: string,
  owner?: AbortSignal,
): Promise<void> {
  const placeOf = await openBackup(sessionId, privacyContextToken);
  // If the list can't be read, all files are sent, which does no harm.
  const saved = await listAssets(placeOf()).catch((): string[] => []);
  const lacking = files.filter(({ assetId }) => !saved.includes(assetId));
  await moveAll(lacking, 'VbcBackup.Upload', async ({ assetId, path }) => {
    await sendFile(path, placeOf(assetId), owner);
  });
}

/** Downloads all files of a session to the given paths. */
export async function downloadSessionAssets(
  sessionId: string,
  privacyContextToken: string,
  pathOf: (assetId: string) => string,
): Promise<void> {
  const placeOf = await openBackup(sessionId, privacyContextToken);
  await moveAll(await listAssets(placeOf()), 'VbcBackup.Download', (assetId) =>
    fetchFile(pathOf(assetId), placeOf(assetId)),
  );
}

/** Deletes a session's files. This also succeeds if there are none. */
export async function deleteSessionAssets(
  sessionId: string,
  privacyContextToken: string,
): Promise<void> {
  const placeOf = await openBackup(sessionId, privacyContextToken);
  await deleteAssets(placeOf());
}
