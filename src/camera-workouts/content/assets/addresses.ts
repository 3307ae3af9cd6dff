import type { HostedAssets } from '#camera-workouts/slice';
import { AssetType } from '#camera-workouts/vocabulary';
import { isAndroid } from '#native';
import { withoutQuery } from '#platform/utilities';

/** Where the asset is read: on the phone, if it's there. */
export function assetUriOf(assets: HostedAssets, assetId: string): string | undefined {
  const asset = assets.get(assetId);
  return asset?.localUri ?? asset?.hostedUri ?? undefined;
}

/** By which a picture or a player loads a file of the phone. */
export const localAssetReadUri = (path: string, type: AssetType): string =>
  path && type === AssetType.IMAGE && isAndroid() ? `file://${path}` : path;

/** Under which an address is kept on the phone. What names no file isn't kept. */
export function filenameFromUrl(url: string): string | undefined {
  const address = withoutQuery(url);
  const name = address.slice(address.lastIndexOf('/') + 1);
  return ['', '.', '..'].includes(name) ? undefined : name;
}
