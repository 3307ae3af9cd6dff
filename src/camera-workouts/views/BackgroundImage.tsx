/*
 * Shows an asset's picture once `useAssetUri` has an address for it, and reports how the loading
 * went. A loaded picture stores its address, which lets `useMeasureTime` give a time, and an
 * effect then records it. A picture error and a missing address both end in `reportFailure`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { ComponentTag, MediaPlaybackErrorCodes, useEventLoggers } from '#camera-workouts/base';
import type { RHostedAsset } from '#camera-workouts/slice';
import { AssetType, DomainStats } from '#camera-workouts/vocabulary';
import { NativePicture } from '#native/picture';
import { withoutQuery } from '#platform/utilities';
import { rivuzeColorsV2 } from '#ui/tokens';

import { absoluteFillParent, DEBUG_SHOW_BOTH_PLAYERS } from './layers';
import { useAssetUri } from './useAssetUri';
import { useMeasureTime } from './useMeasureTime';

interface BackgroundImageProps {
  asset?: RHostedAsset;
  onLoad?: () => void;
  resizeMode?: 'cover' | 'contain';
}

/** A workout's picture, as large as its parent. */
export function BackgroundImage({ asset, onLoad, resizeMode = 'cover' }: BackgroundImageProps) {
  DomainStats.renderStats.count('BackgroundImage');
  const { log, metrics, analytics } = useEventLoggers(ComponentTag.BackGroundImage);
  const { uri, isLocal, noUriAvailable } = useAssetUri(asset, AssetType.IMAGE, log);
  const [loadedUri, setLoadedUri] = useState<string>();
  // Comparing addresses instead of keeping a flag makes this false in the very render that brings
  // a new address.
  const isLoaded = uri !== undefined && loadedUri === uri;
  // The query is left out, so an address that differs only there counts as the same picture for
  // the measurement.
  const loadTime = useMeasureTime(uri && withoutQuery(uri), isLoaded);
  const metricName = isLocal ? 'imageLoadFromCache' : 'imageLoadStream';

  // An effect event reads the current asset and metric name, while the effect runs again only for
  // a new time.
  const reportLoaded = useEffectEvent((time: number) =>
    metrics.assets.recordAssetLoaded(metricName, time, isLocal, !!asset?.shouldBeCached),
  );
  useEffect(() => {
    if (loadTime !== undefined) reportLoaded(loadTime);
  }, [loadTime]);

  function reportFailure() {
    metrics.assets.recordAssetLoadFailed(metricName);
    // The metric counts every failure, but the playback error needs an asset's id.
    if (!asset) return;
    const { LOAD_LOCAL_ERR, LOAD_STREAM_ERR } = MediaPlaybackErrorCodes;
    const code = isLocal ? LOAD_LOCAL_ERR : LOAD_STREAM_ERR;
    analytics.logMediaPlaybackError('', asset.assetId, asset.assetId, 'IMAGE', code);
  }
  const reportMissing = useEffectEvent(reportFailure);
  useEffect(() => {
    if (noUriAvailable) reportMissing();
  }, [noUriAvailable]);

  // This has to stay below the hooks, which must run in each render.
  if (!uri) return null;
  return (
    <NativePicture
      key={uri}
      uri={uri}
      kind="bitmap"
      resizeMode={resizeMode}
      style={DEBUG_SHOW_BOTH_PLAYERS ? styles.framed : absoluteFillParent}
      onLoad={() => {
        setLoadedUri(uri);
        onLoad?.();
      }}
      onError={reportFailure}
    />
  );
}

const styles = StyleSheet.create({
  framed: { flex: 1, borderWidth: 5, borderColor: rivuzeColorsV2.core500 },
});
