import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { logFailure } from '#onboarding/progress';
import { MediaMetadataClient } from '#platform/media-metadata';
import { getAspectRatio, type OOBEVideo } from '#ui/devices';
import { RivuzeVideoPlayer } from '#ui/media-player';
import { cornerRadius } from '#ui/tokens';

interface VideoOrPictureProps {
  /** The video, an entry of `OOBEVideoMetadata`. */
  video?: OOBEVideo;
  metricName: string;
  /** Shows until the video is found, or permanently if there is none. */
  picture: ReactNode;
}

async function findAddress({ key }: OOBEVideo): Promise<string | undefined> {
  // So far, no build contains its own clips.
  if (key === 'local') return undefined;
  return (await MediaMetadataClient.getVideoMetadataMapForAssetIds([key])).get(key)?.location;
}

/**
 * A silent, repeated video that illustrates a page. Nobody waits for it, and a failure doesn't
 * matter.
 */
export function VideoOrPicture({ video, picture, ...player }: VideoOrPictureProps) {
  const [found, setFound] = useState<{ video: OOBEVideo; uri?: string }>();

  useEffect(() => {
    if (!video) return undefined;
    let isWanted = true;
    findAddress(video).then(
      (uri) => isWanted && setFound({ video, uri }),
      logFailure('Finding a video'),
    );
    return () => void (isWanted = false);
  }, [video]);

  if (!found?.uri || found.video !== video) return picture;
  return (
    <View style={styles.frame}>
      <RivuzeVideoPlayer
        {...player}
        source={{ uri: found.uri }}
        repeat
        muted
        showsFailure={false}
        onError={() => setFound(undefined)}
        videoStyle={{ aspectRatio: getAspectRatio(video) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', borderRadius: cornerRadius, overflow: 'hidden' },
});
