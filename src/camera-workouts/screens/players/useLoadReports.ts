import { useEffect, useEffectEvent } from 'react';

import { ComponentTag, MediaPlaybackErrorCodes, useEventLoggers } from '#camera-workouts/base';
import type { RHostedAsset } from '#camera-workouts/slice';
import { useMeasureTime } from '#camera-workouts/views';
import { withoutQuery } from '#platform/utilities';

interface PlayedClip {
  source: RHostedAsset;
  attempt?: number;
  playerName: string;
  videoDescriptiveName: string;
}

interface Loading {
  uri?: string;
  isLocal: boolean;
  isLoaded: boolean;
}

/** Records how long a clip takes to load. Returns a function that records a failure. */
export function useLoadReports(
  { source, attempt = 0, playerName, videoDescriptiveName }: PlayedClip,
  { uri, isLocal, isLoaded }: Loading,
): (reason: string) => void {
  const { log, metrics, analytics } = useEventLoggers(ComponentTag.ExperienceVideoPlayer);
  const metricName = isLocal ? 'videoLoadFromCache' : 'videoLoadStream';
  const loadTime = useMeasureTime(uri && `${withoutQuery(uri)}, attempt ${attempt + 1}`, isLoaded);

  const reportLoaded = useEffectEvent((time: number) => {
    metrics.assets.recordAssetLoaded(metricName, time, isLocal, source.shouldBeCached);
    if (attempt > 0) metrics.assets.recordLoadAfterReload('video', true);
  });
  useEffect(() => {
    if (loadTime !== undefined) reportLoaded(loadTime);
  }, [loadTime]);

  function reportFailure(reason: string) {
    log.error(`${playerName} can't play ${videoDescriptiveName}: ${reason}`);
    metrics.assets.recordAssetLoadFailed(metricName);
    if (attempt > 0) metrics.assets.recordLoadAfterReload('video', false);
    const { LOAD_LOCAL_ERR, LOAD_STREAM_ERR } = MediaPlaybackErrorCodes;
    const code = isLocal ? LOAD_LOCAL_ERR : LOAD_STREAM_ERR;
    analytics.logMediaPlaybackError('', source.assetId, source.assetId, 'VIDEO', code);
  }
  const reportMissing = useEffectEvent(() => reportFailure('it has no address'));
  useEffect(() => {
    if (!uri) reportMissing();
  }, [uri, attempt]);

  return reportFailure;
}
