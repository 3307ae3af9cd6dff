import { deleteFile, getFileSize, toFileName } from '#native/files';
import { noteCopies } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';

import { getCloudStorageOptInSetting } from '../common';
import {
  deletePendingAssets,
  forgetSession,
  getPendingPath,
  keepPendingAssets,
  leavePendingAssets,
  moveAssetToCache,
  noteScan,
  takeTurnedScans,
} from './captures';
import { openPlaces } from './places';

const log = createLogger('VbcAssetService');

/** Opens the cache. The returned function gives the path for a file of a stored scan. */
export async function openCache(): Promise<(assetId: string) => string> {
  const { kept } = await openPlaces();
  return (assetId) => `${kept}/${toFileName(assetId)}`;
}

/** The current person's scan files on this phone. */
export const VbcAssetService = {
  /** Gives each file's path, or null, in the order of the ids. */
  async getCachedAssets(assetIds: readonly string[]): Promise<(string | null)[]> {
    const pathOf = await openCache();
    return Promise.all(
      assetIds.map(async (assetId) => {
        const path = pathOf(assetId);
        return (await getFileSize(path)) === null ? null : path;
      }),
    );
  },

  /** Gives a file's path. Rejects if it isn't there. */
  async getCachedAsset(assetId: string): Promise<string> {
    const [path] = await VbcAssetService.getCachedAssets([assetId]);
    if (!path) throw new Error(`The file ${assetId} isn't on this phone.`);
    return path;
  },

  /**
   * Moves a capture's photo to the pending files, which stay only if their scan is stored. Gives
   * its new path.
   */
  moveAssetToCache,
  /** Gives the path for a downloaded file of a capture, until its scan is stored. */
  getPendingPath,
  /**
   * Notes a scan once its person has turned, and again before it is stored, so that a kill loses
   * none of it.
   */
  noteScan,
  takeTurnedScans,
  /** Keeps a scan's files, as its result is stored. */
  keepPendingAssets,
  /** Deletes the files of a capture without a result, even those that come later. */
  deletePendingAssets,
  leavePendingAssets,
  forgetSession,

  /**
   * Notes files that are in the backup. A sign-out deletes them from the phone, unless the backup
   * has been turned off meanwhile.
   */
  async noteBackup(paths: readonly string[]): Promise<void> {
    if (await getCloudStorageOptInSetting()) await noteCopies(paths);
  },

  /** Deletes a file. Tells whether it was there. */
  async deleteFile(path: string): Promise<boolean> {
    try {
      await deleteFile(path);
      return true;
    } catch (error) {
      log.error(`A file was not deleted: ${describeError(error)}`);
      return false;
    }
  },

  /** The size of all files, in bytes. */
  async getConsumedStorageSize(): Promise<number> {
    return (await getFileSize((await openPlaces()).kept)) ?? 0;
  },
};
