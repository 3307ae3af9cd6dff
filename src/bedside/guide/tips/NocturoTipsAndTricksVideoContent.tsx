import { StyleSheet } from 'react-native';

import { RivuzeJWMediaPlayer, usePlayerInFront } from '#ui/media-player';
import { KeepScreenAliveView } from '#ui/pages';

interface NocturoTipsAndTricksVideoContentProps {
  assetId: string;
  title: string;
  mediaId?: string;
  videoUrl: string;
}

/**
 * A player that fills its container and starts at once. It stops when another application is in
 * front.
 */
export function NocturoTipsAndTricksVideoContent({
  assetId,
  title,
  mediaId = '',
  videoUrl,
}: NocturoTipsAndTricksVideoContentProps) {
  const player = usePlayerInFront();

  return (
    <>
      <RivuzeJWMediaPlayer
        ref={player}
        playlist={[{ mediaId, assetId, file: videoUrl, title }]}
        contentType="NocturoTipsAndTricks"
        style={StyleSheet.absoluteFill}
        testID="VideoId"
      />
      <KeepScreenAliveView />
    </>
  );
}
