/** Not built yet: it has no files. The current person's scan files on this phone. */
export const VbcAssetService = {
  /** In the order of the ids: each file's path, or null. */
  async getCachedAssets(assetIds: readonly string[]): Promise<(string | null)[]> {
    return assetIds.map(() => null);
  },

  /** Rejects when there is none. */
  async getCachedAsset(_assetId: string): Promise<string> {
    throw new Error('Not built yet');
  },

  /** Moves a capture's file to the pending ones, which last only if their scan is stored. */
  async moveAssetToCache(_fileUri: string, _assetId: string): Promise<void> {
    throw new Error('Not built yet');
  },

  /** Where a pending file of that id belongs, for a download. */
  async getPendingPath(_assetId: string): Promise<string> {
    throw new Error('Not built yet');
  },

  /** The result is stored, so its scan's files stay. */
  async keepPendingAssets(_sessionId: string): Promise<void> {
    throw new Error('Not built yet');
  },

  /** The capture has ended without a result. */
  async deletePendingAssets(_sessionId: string): Promise<void> {},

  /** Whether the file was deleted. */
  async deleteFile(_path: string): Promise<boolean> {
    return false;
  },

  /** In bytes. */
  async getConsumedStorageSize(): Promise<number> {
    return 0;
  },
};
