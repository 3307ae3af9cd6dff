import type { VbcScan, VbcScanAsset } from '../store';

/** Not built yet. Marks the scan's files as found or not, also from the backup. */
export async function resolveScanAssets(_scan: VbcScan, _retryFailed: boolean): Promise<void> {}

/** Not built yet. From this phone. */
export async function deleteScanAssets(_scan: VbcScan): Promise<void> {}

/** Not built yet. The caller has asked for the permission. Rejects unless all photos are saved. */
export async function saveAssetsToCameraRoll(_scan: VbcScan): Promise<void> {
  throw new Error('Not built yet');
}

/** Not built yet. The scan's photos: front, left, back and right. */
export function getImageAssets(_scan: VbcScan): VbcScanAsset[] {
  return [];
}

export interface RenderingAssets {
  textureMapAsset: VbcScanAsset;
  verticesAsset: VbcScanAsset;
}

/** Not built yet. The files of the body model, or nothing without both. */
export function getRenderingAssets(_scan: VbcScan): RenderingAssets | undefined {
  return undefined;
}
