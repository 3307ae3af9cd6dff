import { useEffect, useEffectEvent, useState } from 'react';

import { localAssetReadUri } from '#camera-workouts/content';
import type { RHostedAsset } from '#camera-workouts/slice';
import type { AssetType, TaggedLogger } from '#camera-workouts/vocabulary';
import { withoutQuery } from '#platform/utilities';

export interface AssetSource {
  uri?: string;
  /** Whether this is the address of the phone's own copy. */
  isLocal: boolean;
  /**
   * Whether the asset has no address. This is only true for one render, so that it's reported once.
   */
  noUriAvailable: boolean;
}

interface TakenSource extends AssetSource {
  asset?: RHostedAsset;
  /** The id of the asset whose address was used last. */
  assetId?: string;
}

const NOTHING: TakenSource = { isLocal: false, noUriAvailable: false };

const isSameAsset = (one?: RHostedAsset, other?: RHostedAsset) =>
  one?.assetId === other?.assetId &&
  one?.hostedUri === other?.hostedUri &&
  one?.localUri === other?.localUri;

/**
 * Whether the video is playing from the network. It continues to do so after its download has
 * ended.
 */
const playsFromHost = (source: TakenSource, asset: RHostedAsset) =>
  source.uri !== undefined && !source.isLocal && source.assetId === asset.assetId;

function takeSource(
  source: TakenSource,
  asset: RHostedAsset | undefined,
  type: AssetType,
): TakenSource {
  if (!asset) return { ...source, asset };
  const { assetId, localUri, hostedUri } = asset;
  const taken = { asset, assetId, noUriAvailable: false };
  if (localUri) {
    if (playsFromHost(source, asset)) return { ...source, asset };
    return { ...taken, uri: localAssetReadUri(localUri, type), isLocal: true };
  }
  if (hostedUri) return { ...taken, uri: hostedUri, isLocal: false };
  return { ...source, asset, noUriAvailable: true };
}

/** The address from which to load an asset. It's the phone's copy, if there is one. */
export function useAssetUri(
  asset: RHostedAsset | undefined,
  type: AssetType,
  logger: Pick<TaggedLogger, 'debug'>,
): AssetSource {
  const [source, setSource] = useState(() => takeSource(NOTHING, asset, type));
  if (!isSameAsset(source.asset, asset)) setSource(takeSource(source, asset, type));

  const { uri, isLocal, noUriAvailable } = source;
  const keepsHostedUri = !isLocal && !!source.asset?.localUri;
  const reportKeptUri = useEffectEvent(() =>
    logger.debug(
      `Asset prop switched from hosted URI to local URI;  continuing to play with hosted URI. (${source.assetId}, ${withoutQuery(uri ?? '')})`,
    ),
  );
  useEffect(() => {
    if (keepsHostedUri) reportKeptUri();
  }, [keepsHostedUri]);

  useEffect(() => {
    // oxlint-disable-next-line react/set-state-in-effect -- What has been reported is over.
    if (noUriAvailable) setSource((present) => ({ ...present, noUriAvailable: false }));
  }, [noUriAvailable]);

  return { uri, isLocal, noUriAvailable };
}
