import { useEffect, useState } from 'react';

import { MediaMetadataClient, type VideoMetadata } from '#platform/media-metadata';
import { buildSettings, createLogger, describeError } from '#platform/utilities';

const log = createLogger('AlarmForm');

/** It is also one of the device's tips. */
const ASSET_SETTING = 'mediaMetadataAssetBedsideSayra';

async function findVideo(): Promise<VideoMetadata> {
  const assetId = buildSettings.get(ASSET_SETTING);
  const videos = await MediaMetadataClient.getVideoMetadataMapForAssetIds([assetId]);
  const video = videos.get(assetId);
  if (!video) throw new Error("The media service doesn't know the video.");
  return video;
}

/** Where the video about alarms and the voice assistant is. */
export function useHowToVideo() {
  const [status, setStatus] = useState<'loading' | 'failed' | VideoMetadata>('loading');
  const isLoading = status === 'loading';

  useEffect(() => {
    if (!isLoading) return undefined;
    let isWanted = true;
    void findVideo()
      .catch((error: unknown) => {
        log.error(`The video is unknown: ${describeError(error)}`);
        return 'failed' as const;
      })
      .then((found) => isWanted && setStatus(found));
    return () => void (isWanted = false);
  }, [isLoading]);

  return {
    video: typeof status === 'object' ? status : undefined,
    hasFailed: status === 'failed',
    tryAgain: () => setStatus('loading'),
  };
}
