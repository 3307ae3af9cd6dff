import type { HostedAssets } from '#camera-workouts/slice';
import { AssetType } from '#camera-workouts/vocabulary';
import { isAndroid } from '#native';
import { withoutQuery } from '#platform/utilities';

/** The address from which to load the asset. It's the phone's copy, if there is one. */
export function assetUriOf(assets: HostedAssets, assetId: string): string | undefined {
  const asset = assets.get(assetId);
  return asset?.localUri ?? asset?.hostedUri ?? undefined;
}

/** The address with which a picture or player loads a file from the phone. */
export const localAssetReadUri = (path: string, type: AssetType): string =>
  path && type === AssetType.IMAGE && isAndroid() ? `file://${path}` : path;

/**
 * The name under which a file is saved on the phone. Undefined if the address has no file name, so
 * that it isn't saved.
 */
export function filenameFromUrl(url: string): string | undefined {
  const address = withoutQuery(url);
  const name = address.slice(address.lastIndexOf('/') + 1);
  return ['', '.', '..'].includes(name) ? undefined : name;
}
