/*
 * Joins the services for downloads, cached assets and storage to the base ones, purely as a type.
 */
import type { BaseServices } from '#camera-workouts/base';

import type { AssetCache } from './assets/AssetCache';
import type { StoreManagement } from './assets/StoreManagement';
import type { AssetDownloader } from './downloads/AssetDownloader';

export interface ContentServices extends BaseServices {
  assetDownloader: AssetDownloader;
  assetsCache: AssetCache;
  storeManagement: StoreManagement;
}
