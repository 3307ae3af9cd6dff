import { StatusBar, StyleSheet, View } from 'react-native';

import { useIsPageFocused, usePageHandle, usePageParams } from '#core/navigation';
import { isIOS } from '#native';
import { perfPageAnalysis } from '#platform/metrics';
import { RivuzeJWMediaPlayer, usePlayerInFront } from '#ui/media-player';
import { rivuzeColorsV2 } from '#ui/tokens';

import { BraskCloseButton } from '../../views/controls';

/** A page that plays one film, and closes at its end. */
function FullscreenVideoOpener() {
  const params = usePageParams<'MultipleVideoPlayer'>();
  const { videoUrl, videoName, assetId, contentType, autoPlay } = params;
  const { goBack } = usePageHandle();
  const isInFront = useIsPageFocused();
  const player = usePlayerInFront();

  if (!autoPlay) return null;
  return (
    <View style={styles.page}>
      {isInFront && <StatusBar hidden />}
      <RivuzeJWMediaPlayer
        ref={player}
        testID="BraskFullscreenVideo"
        playlist={[{ title: videoName, mediaId: videoName, assetId, file: videoUrl }]}
        contentType={contentType}
        audioMode="ExclusivePlayback"
        allowScreenToTurnOff={false}
        onPlaylistComplete={goBack}
        style={StyleSheet.absoluteFill}
      />
      <BraskCloseButton
        onPress={goBack}
        color={rivuzeColorsV2.core600}
        style={[styles.close, { top: isIOS() ? 40 : 20 }]}
      />
    </View>
  );
}

export default perfPageAnalysis('MultipleVideoPlayer', usePageParams)(FullscreenVideoOpener);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  close: { position: 'absolute', right: 14 },
});
