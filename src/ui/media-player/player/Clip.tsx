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

/** One take of a clip on the phone's player, whose reports go to ours. */
export function Clip({ player, item, take, paused, showCaptions, settings }: ClipProps) {
  const { audioMode, enableCasting = false } = settings;
  const { attachVideo, dispatch, finishClip, state } = player;

  // A take that has been replaced can still report, until it is taken off the screen.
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
      source={{ uri: item.file, captionsUri: item.captions, title: item.title }}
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
        if (isPlaying) report({ type: 'running' });
        // An iPhone doesn't say that it buffers after a jump.
        else report(isSeeking ? { type: 'buffering', isBuffering: true } : { type: 'standing' });
      }}
      onProgress={({ currentTime }) => report({ type: 'progress', position: currentTime })}
      onBuffer={({ isBuffering }) => report({ type: 'buffering', isBuffering })}
      onEnd={() => isCurrent() && finishClip()}
      onError={({ error }) => report({ type: 'failed', reason: describeVideoError(error) })}
      style={StyleSheet.absoluteFill}
    />
  );
}
