import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';
import Video, {
  SelectedTrackType,
  type TextTracks,
  TextTrackType,
  type VideoRef,
} from 'react-native-video';

import type { NativeVideoProps } from './NativeVideoProps';

const FIRST_TRACK = { type: SelectedTrackType.INDEX, value: 0 };
const NO_TRACK = { type: SelectedTrackType.DISABLED };

function asTracks(uri: string): TextTracks {
  return [{ uri, title: 'English', language: 'en', type: TextTrackType.VTT }];
}

/** Plays a video. The video library is only used here, and without its own controls. */
export function NativeVideo({
  ref,
  source: { uri, captionsUri, title },
  showCaptions = false,
  poster,
  resizeMode = 'contain',
  audioOnly,
  playInBackground = false,
  paused = false,
  muted,
  mixWithOthers,
  onProgress,
  style,
  ...rest
}: NativeVideoProps) {
  const player = useRef<VideoRef>(null);
  const [hasPlayed, setHasPlayed] = useState(!paused);
  if (!paused && !hasPlayed) setHasPlayed(true);

  useEffect(() => {
    // Android draws nothing in the background. At the return the clip would play on for a moment,
    // and stop the music that somebody has turned on meanwhile.
    if (paused && AppState.currentState === 'background') player.current?.pause();
  }, [paused]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => player.current?.seek(seconds) }), []);

  const source = useMemo(
    () =>
      uri
        ? {
            uri,
            textTracks: captionsUri ? asTracks(captionsUri) : undefined,
            metadata: title ? { title } : undefined,
          }
        : undefined,
    [uri, captionsUri, title],
  );

  return (
    <Video
      {...rest}
      paused={paused}
      muted={muted}
      mixWithOthers={mixWithOthers}
      ref={player}
      source={source}
      onProgress={(progress) => {
        // Android also reports what a paused clip has loaded.
        if (!paused) onProgress?.(progress);
      }}
      selectedTextTrack={showCaptions ? FIRST_TRACK : NO_TRACK}
      poster={poster ? { source: { uri: poster }, resizeMode } : undefined}
      resizeMode={resizeMode}
      // With this, a video continues after a look at the notices. Otherwise an iPhone would leave
      // it stopped.
      playWhenInactive
      playInBackground={playInBackground}
      // The controls also start a service on Android, without which it soon stops what plays in the
      // background. An iPhone stops other applications' sound for them, and has none for a clip that
      // lets the others play.
      showNotificationControls={
        playInBackground && hasPlayed && (Platform.OS === 'android' || !mixWithOthers)
      }
      // Only `useKeepAwake` should keep the screen on, as a looping video in a card must not.
      preventsDisplaySleepDuringVideoPlayback={false}
      // With the focus, Android would stop what may be heard beside this: a film of ours, or the
      // person's own music.
      disableFocus={Boolean(audioOnly || muted || mixWithOthers)}
      style={audioOnly ? styles.unseen : style}
    />
  );
}

const styles = StyleSheet.create({ unseen: { width: 0, height: 0 } });
