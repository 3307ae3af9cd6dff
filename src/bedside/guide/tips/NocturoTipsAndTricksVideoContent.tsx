import { StyleSheet } from 'react-native';

import { RivuzeJWMediaPlayer, usePlayerInFront } from '#ui/media-player';
import { KeepScreenAliveView } from '#ui/pages';

interface NocturoTipsAndTricksVideoContentProps {
  assetId: string;
  title: string;
  mediaId?: string;
  videoUrl: string;
}

/** Fills its container, and plays at once. Another application in front interrupts it. */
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
