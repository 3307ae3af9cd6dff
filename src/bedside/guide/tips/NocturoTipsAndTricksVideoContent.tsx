import { StyleSheet } from 'react-native';

import { RivuzeJWMediaPlayer, usePlayerInFront } from '#ui/media-player';
import { KeepScreenAliveView } from '#ui/pages';

interface NocturoTipsAndTricksVideoContentProps {
  assetId: string | null;
  title?: string;
  mediaId?: string;
  videoUrl?: string;
}

/** Fills its container, and plays at once. Another application in front interrupts it. */
export function NocturoTipsAndTricksVideoContent(props: NocturoTipsAndTricksVideoContentProps) {
  const { assetId } = props;
  return assetId === null ? null : <Player {...props} assetId={assetId} />;
}

function Player(props: NocturoTipsAndTricksVideoContentProps & { assetId: string }) {
  const { assetId, title, mediaId = '', videoUrl = '' } = props;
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
