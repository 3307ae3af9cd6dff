import { dispatch, getActionCreators } from '#core/store';
import { PhotoLibrary } from '#native';
import { createPersonCheck, forgetCopies } from '#platform/authentication';
import { createMetrics } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { downloadSessionAssets, newPrivacyContextToken } from '../cloud';
import {
  compareFrameAssets,
  DataPlatformAssetDescriptors,
  getCloudStorageOptInSetting,
  isFrameImageAsset,
} from '../common';
import type { VbcScan, VbcScanAsset } from '../store';
import { getVbcScans } from './heldScans';
import { populateAllSessions } from './pages';
import { openCache, VbcAssetService } from './VbcAssetService';

const log = createLogger('VbcScanStore');
const metrics = createMetrics({ serviceName: 'RivuzeAppVbc' });

function mark({ sessionId }: VbcScan, asset: VbcScanAsset, path: string | null): void {
  const found = path
    ? ({ state: 'RESOLVED', fileUri: `file://${path}` } as const)
    : ({ state: 'FAILED' } as const);
  const marked = { ...asset.toObject(), ...found };
  dispatch(getActionCreators().vbcScanAssetsDownloaded(sessionId, [marked]));
}

/** Looks for files on the phone. Tells whether all of them are there. */
async function findOnPhone(
  scan: VbcScan,
  assets: readonly VbcScanAsset[],
  retryFailed: boolean,
): Promise<boolean> {
  const paths = await VbcAssetService.getCachedAssets(assets.map(({ assetId }) => assetId));
  if (retryFailed) log.debug(`Number or assets in cached path: ${paths.length}`);
  assets.forEach((asset, place) => {
    const path = paths[place];
    if (path) mark(scan, asset, path);
  });
  return !paths.includes(null);
}

async function bringBack(sessionId: string, privacyContextToken: string): Promise<void> {
  const pathOf = await openCache();
  const paths: string[] = [];
  try {
    await downloadSessionAssets(sessionId, privacyContextToken, (assetId) => {
      const path = pathOf(assetId);
      paths.push(path);
      return path;
    });
    await VbcAssetService.noteBackup(paths);
  } finally {
    // If the scan was deleted meanwhile, it must not leave pictures behind.
    if (!getVbcScans().has(sessionId)) await Promise.all(paths.map(VbcAssetService.deleteFile));
  }
}

/**
 * Downloads a session's files from the backup. False if there is a backup, but it couldn't be
 * reached.
 */
async function restoreFromBackup(sessionId: string): Promise<boolean> {
  try {
    const bodyBackupsEnabled = await getCloudStorageOptInSetting();
    if (!bodyBackupsEnabled) return true;
    await bringBack(sessionId, newPrivacyContextToken({ privacyPref: { bodyBackupsEnabled } }));
    return true;
  } catch (error) {
    log.error(
      `exception while resolving assets from cloud storage session ${sessionId}. error ${describeError(error)}`,
    );
    return false;
  }
}

/**
 * Marks the scan's files as found or missing, after looking in the backup as well. False if missing
 * ones may be in a backup that can't be reached.
 */
export async function resolveScanAssets(scan: VbcScan, retryFailed: boolean): Promise<boolean> {
  const { sessionId } = scan;
  const assets = [...scan.assets.values()].filter(
    ({ state }) => !state || (retryFailed && state === 'FAILED'),
  );
  if (assets.length === 0) return true;

  log.debug(`Resolving scan ${sessionId} from local storage`);
  if (await findOnPhone(scan, assets, retryFailed)) {
    log.info(`Assets found true for session ${sessionId}`);
    return true;
  }
  log.info(`Resolving scan ${sessionId} from cloud storage`);
  const isInReach = await restoreFromBackup(sessionId);
  // The phone is searched even after a failure, as some files may have come.
  const isFound = await findOnPhone(scan, assets, retryFailed);
  log.info(`Assets found ${isFound} for session ${sessionId}`);
  if (isFound) return true;

  const held = getVbcScans().get(sessionId)?.assets;
  held?.filter(({ state }) => state !== 'RESOLVED').forEach((asset) => mark(scan, asset, null));
  return isInReach;
}

/**
 * Downloads the person's scans before the backup is turned off, which empties it. Tells whether the
 * phone now has everything. Rejects if nobody knows.
 */
export async function bringScansBack(): Promise<boolean> {
  const ensureSamePerson = createPersonCheck();
  let areAllHere = true;
  for (const scan of await populateAllSessions()) {
    ensureSamePerson();
    if (!(await resolveScanAssets(scan, true))) areAllHere = false;
  }
  // The notes go before the backup is emptied, as that answer may never come. If the backup stays,
  // it notes the files again.
  await forgetCopies();
  return areAllHere;
}

/** Deletes a scan's files from this phone. Failures show only in the metrics. */
export async function deleteScanAssets({ assets }: VbcScan): Promise<void> {
  if (assets.isEmpty()) return;
  const outcomes = await Promise.all(
    [...assets.keys()].map((assetId) =>
      VbcAssetService.getCachedAsset(assetId).then(VbcAssetService.deleteFile, () => false),
    ),
  );
  const successRate = outcomes.every(Boolean) ? 1 : 0;
  metrics.recordCounter('vbc_delete_session_assets', 'SuccessRate', successRate);
}

/** The scan's photos: front, left, back and right. */
export const getImageAssets = ({ assets }: VbcScan): VbcScanAsset[] =>
  [...assets.values()].filter(isFrameImageAsset).toSorted(compareFrameAssets);

/**
 * Saves the photos to the phone's library. The caller has asked for the permission. Rejects unless
 * all photos are saved.
 */
export async function saveAssetsToCameraRoll(scan: VbcScan): Promise<void> {
  const photos = getImageAssets(scan);
  const paths = await VbcAssetService.getCachedAssets(photos.map(({ assetId }) => assetId));
  const saves = await Promise.allSettled(
    paths.map(async (path) => {
      if (!path) throw new Error("The photo isn't on this phone.");
      await PhotoLibrary.save(path);
    }),
  );
  const failed = saves.find(({ status }) => status === 'rejected');
  if (failed?.status === 'rejected') throw failed.reason;
}

export interface RenderingAssets {
  textureMapAsset: VbcScanAsset;
  verticesAsset: VbcScanAsset;
}

/** Gives the two files of the body model. Undefined unless both are there. */
export function getRenderingAssets({ assets }: VbcScan): RenderingAssets | undefined {
  const find = (wanted: string) => assets.find(({ descriptor }) => descriptor === wanted);
  const textureMapAsset = find(DataPlatformAssetDescriptors.textureMap);
  const verticesAsset = find(DataPlatformAssetDescriptors.vertices);
  return textureMapAsset && verticesAsset && { textureMapAsset, verticesAsset };
}
