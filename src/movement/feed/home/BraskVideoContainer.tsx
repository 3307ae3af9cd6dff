import { useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { usePageEvent } from '#core/navigation';
import { onAppStateChange } from '#native';
import { describeError } from '#platform/utilities';
import { RivuzeAsset } from '#ui/loading';
import { PlayCircle, RivuzeVideoPlayer, type RivuzeVideoPlayerHandle } from '#ui/media-player';
import { rivuzeColorsV2 } from '#ui/tokens';

import { log } from '../../base/log';
import { showFailureToast } from '../../base/toasts';
import { type BraskVideo, fetchVideosByAssetIds } from '../../services/catalog';

interface BraskVideoContainerProps {
  video: BraskVideo;
  /** Called for every press on the video, also one that pauses it. */
  onVideoPressed?: () => void;
  videoMetricName: string;
  /** Pauses the video when this becomes true. */
  pause?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A film that a press plays or pauses. Nothing of it is loaded before the first press. */
export function BraskVideoContainer(props: BraskVideoContainerProps) {
  const { video, onVideoPressed, videoMetricName, pause = false, containerStyle } = props;
  const player = useRef<RivuzeVideoPlayerHandle>(null);
  const [opened, setOpened] = useState<{ assetId: string; uri: string }>();
  const [isLoading, setIsLoading] = useState(false);
  const [status, setStatus] = useState<'idle' | 'playing' | 'paused'>('idle');
  const isPlaying = status === 'playing';
  // The card may get its next film at any time. One that was begun stays until its end, or until the
  // person leaves the page.
  const isShown = status !== 'idle' || opened?.assetId === video.assetId;
  const uri = isShown ? opened?.uri : undefined;

  const pauseFilm = () => setStatus((before) => (before === 'playing' ? 'paused' : before));
  if (pause && isPlaying) pauseFilm();
  usePageEvent('willBlur', () => setStatus('idle'));
  useEffect(
    () =>
      onAppStateChange((state) => {
        log.debug(`BraskVideoContainer AppState changed to state: ${state}`);
        if (state === 'active') return;
        log.debug('BraskVideoContainer backgrounded -> pause video');
        pauseFilm();
      }),
    [],
  );

  async function open() {
    setIsLoading(true);
    try {
      const film = (await fetchVideosByAssetIds([video.assetId])).get(video.assetId);
      if (!film) throw new Error('The service has no address for it');
      setOpened({ assetId: video.assetId, uri: film.location });
      setStatus('playing');
    } catch (error) {
      log.error(`The film ${video.assetId} can't be played: ${describeError(error)}`);
      await showFailureToast('welcome_video_failed');
    } finally {
      setIsLoading(false);
    }
  }

  function toggle() {
    onVideoPressed?.();
    if (uri === undefined) void open();
    else setStatus(isPlaying ? 'paused' : 'playing');
  }

  return (
    <Pressable
      role="button"
      aria-label={video.title}
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={toggle}
      style={[styles.frame, containerStyle]}
    >
      {uri !== undefined && (
        <RivuzeVideoPlayer
          ref={player}
          source={{ uri }}
          poster={video.thumbnailUrl}
          resizeMode="cover"
          metricName={videoMetricName}
          paused={!isPlaying}
          onEnd={() => {
            setStatus('idle');
            player.current?.seek(0);
          }}
          videoStyle={StyleSheet.absoluteFill}
        />
      )}
      {uri === undefined && !!video.thumbnailUrl && (
        <RivuzeAsset
          type="image"
          src={video.thumbnailUrl}
          containerStyle={StyleSheet.absoluteFill}
        />
      )}
      {!isPlaying && <PlayCircle isLoading={isLoading} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.core300,
  },
});
