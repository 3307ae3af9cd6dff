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

/** Where that file of a stored scan belongs. */
export async function openCache(): Promise<(assetId: string) => string> {
  const { kept } = await openPlaces();
  return (assetId) => `${kept}/${toFileName(assetId)}`;
}

/** The current person's scan files on this phone. */
export const VbcAssetService = {
  /** In the order of the ids: each file's path, or null. */
  async getCachedAssets(assetIds: readonly string[]): Promise<(string | null)[]> {
    const pathOf = await openCache();
    return Promise.all(
      assetIds.map(async (assetId) => {
        const path = pathOf(assetId);
        return (await getFileSize(path)) === null ? null : path;
      }),
    );
  },

  /** Rejects when there is none. */
  async getCachedAsset(assetId: string): Promise<string> {
    const [path] = await VbcAssetService.getCachedAssets([assetId]);
    if (!path) throw new Error(`The file ${assetId} isn't on this phone.`);
    return path;
  },

  /**
   * Moves a capture's photo to the pending files, which last only if their scan is stored. Answers its
   * new path.
   */
  moveAssetToCache,
  /** Where that file of a capture belongs until then, for a download. */
  getPendingPath,
  /** Once its person has turned, and again before the scan is stored: a kill then loses none of it. */
  noteScan,
  takeTurnedScans,
  /** The result is stored, so its scan's files stay. */
  keepPendingAssets,
  /** The capture has ended without a result. What comes late is deleted too. */
  deletePendingAssets,
  leavePendingAssets,
  forgetSession,

  /** These are in the backup: they go with a sign-out, unless it has been turned off meanwhile. */
  async noteBackup(paths: readonly string[]): Promise<void> {
    if (await getCloudStorageOptInSetting()) await noteCopies(paths);
  },

  /** Whether the file was deleted. */
  async deleteFile(path: string): Promise<boolean> {
    try {
      await deleteFile(path);
      return true;
    } catch (error) {
      log.error(`A file was not deleted: ${describeError(error)}`);
      return false;
    }
  },

  /** In bytes. */
  async getConsumedStorageSize(): Promise<number> {
    return (await getFileSize((await openPlaces()).kept)) ?? 0;
  },
};
