import { encode } from 'js-base64';
import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { nativeFetch } from '#native';
import { Authentication } from '#platform/authentication';
import {
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  parseJson,
  retryableAsync,
  timeout,
} from '#platform/utilities';

import { fetchRemoteConfig } from '../common';
import { reach, requireSuccess } from './failures';
import { fetchFile, sendFile, type Place } from './transfers';

interface PrivacyContext {
  privacyPref: { bodyBackupsEnabled?: boolean };
}

const BACKUPS_ENABLED = 'qelt1.orvel.env.privacy-pref.body-backups-enabled';
const SIGNING_PREFIX = 'UNSIGNED_PRIVACY_CONTEXT_OF_RIVUZE_BODY_SCAN_';

/** It carries the person's choice to the backup, and is no proof of it. */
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
 * Where a session's files are, and each of them. The token is held for all of them: a change of person
 * meanwhile must not send pictures into the next one's backup.
 */
async function open(sessionId: string, privacyContextToken: string) {
  const { backupEndpoint } = await fetchRemoteConfig();
  if (!backupEndpoint) throw new Error('There is no backup service.');
  const headers = {
    Map: await Authentication.getAccessToken(),
    'x-privacy-context': privacyContextToken,
    'content-type': 'application/octet-stream',
  };
  return (...assetId: string[]): Place => ({
    url: [backupEndpoint, ...[sessionId, ...assetId].map(encodeURIComponent)].join('/'),
    headers,
  });
}

const openBackup = retryableAsync(
  (...session: Parameters<typeof open>) => reach(() => open(...session)),
  'VbcBackup.Open',
);

/** Tries to move each of them, and only then rejects if one has failed. */
async function moveAll<File>(
  files: readonly File[],
  metricName: string,
  move: (file: File) => Promise<void>,
): Promise<void> {
  const outcomes = await Promise.allSettled(files.map(retryableAsync(move, metricName)));
  const failed = outcomes.find(({ status }) => status === 'rejected');
  if (failed?.status === 'rejected') throw failed.reason;
}

export async function saveSessionAssets(
  sessionId: string,
  files: readonly SessionFile[],
  privacyContextToken: string,
): Promise<void> {
  const placeOf = await openBackup(sessionId, privacyContextToken);
  await moveAll(files, 'VbcBackup.Upload', async ({ assetId, path }) => {
    await sendFile(path, placeOf(assetId));
  });
}

const Contents = v.object({ assets: v.array(v.object({ assetId: v.string() })) });

const listAssets = retryableAsync(async ({ url, headers }: Place): Promise<string[]> => {
  const ask = async () => {
    const response = await nativeFetch(url, { headers });
    return { response, text: await response.text() };
  };
  const { response, text } = await reach(() => timeout(ask(), DEFAULT_NON_ARVEX_TIMEOUT_MILLIS));
  requireSuccess(response);
  const contents = parseJson(text, Contents);
  if (!contents) throw new Error("The backup's answer can't be read.");
  return contents.assets.map(({ assetId }) => assetId);
}, 'VbcBackup.List');

/** Brings back all files of a session, each to the path that it's given. */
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
