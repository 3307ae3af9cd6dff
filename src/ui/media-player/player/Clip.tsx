import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { NativeVideo } from '#native/video';

import { describeVideoError } from '../describeVideoError';
import { AudioMode, type MediaPlayerProps, type PlaylistItem } from '../MediaPlayerProps';
import { type Player, playsInBackground } from '../playback/createPlayer';

interface ClipProps {
  player: Player;
  item: PlaylistItem;
  take: number;
  paused: boolean;
  showCaptions: boolean;
  settings: MediaPlayerProps;
}

/** One attempt to play a clip on the phone's player, which reports to ours. */
export function Clip({ player, item, take, paused, showCaptions, settings }: ClipProps) {
  const { audioMode, enableCasting = false } = settings;
  const { attachVideo, dispatch, state } = player;

  // An attempt that has been replaced can still send reports until it is removed.
  const isCurrent = () => state.value.take === take;
  const report: typeof dispatch = (event) => {
    if (isCurrent()) dispatch(event);
  };

  useEffect(() => {
    if (!item.file) dispatch({ type: 'failed', reason: 'The clip has no address.' });
  }, [dispatch, item.file]);

  return (
    <NativeVideo
      ref={attachVideo}
      source={{ uri: item.file, captionsUri: item.captions, title: item.title, take }}
      showCaptions={showCaptions}
      paused={paused}
      playInBackground={playsInBackground(settings)}
      ignoreSilentSwitch="ignore"
      mixWithOthers={audioMode === AudioMode.MixinPlayback ? 'mix' : undefined}
      allowsExternalPlayback={enableCasting}
      onLoad={({ duration, naturalSize: { width, height } }) =>
        report({ type: 'loaded', duration, size: { width, height } })
      }
      onPlaybackStateChanged={({ isPlaying, isSeeking }) => {
        if (!isCurrent()) return;
        if (isPlaying) player.noteRunning();
        // An iPhone doesn't report buffering after a jump, so this does.
        else if (isSeeking) dispatch({ type: 'buffering', isBuffering: true });
        else player.noteStanding();
      }}
      onReadyForDisplay={() => isCurrent() && player.followLockedScreen()}
      onProgress={({ currentTime }) => report({ type: 'progress', position: currentTime })}
      onAudioBecomingNoisy={() => report({ type: 'interrupt' })}
      onBuffer={({ isBuffering }) => report({ type: 'buffering', isBuffering })}
      onEnd={() => isCurrent() && player.finishClip()}
      onError={({ error }) => report({ type: 'failed', reason: describeVideoError(error) })}
      style={StyleSheet.absoluteFill}
    />
  );
}
