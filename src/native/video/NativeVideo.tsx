import { useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { isAndroid, isIOS, NativeAppState } from '#native';

import type { NativeVideoProps } from './NativeVideoProps';
import { SelectedTrackType, type TextTracks, TextTrackType, Video, type VideoRef } from './Video';

const FIRST_TRACK = { type: SelectedTrackType.INDEX, value: 0 };
const NO_TRACK = { type: SelectedTrackType.DISABLED };
const NO_CLIP = { uri: '' };

function asTracks(uri: string): TextTracks {
  return [{ uri, title: 'English', language: 'en', type: TextTrackType.VTT }];
}

/** Whether the player has to be told by itself, as Android changes no view in the background. */
const isViewHeld = () => isAndroid() && NativeAppState.currentState === 'background';

/** Plays a video. The video library is only used here, and without its own controls. */
export function NativeVideo({
  ref,
  source: { uri, captionsUri, title, take = 1 },
  showCaptions = false,
  poster,
  resizeMode = 'contain',
  audioOnly,
  playInBackground = false,
  paused = false,
  onLoad,
  onProgress,
  onError,
  style,
  ...rest
}: NativeVideoProps) {
  const { muted, mixWithOthers } = rest;
  const player = useRef<VideoRef>(null);
  useImperativeHandle(ref, () => ({ seek: (seconds) => player.current?.seek(seconds) }), []);

  const source = useMemo(
    () =>
      uri
        ? {
            uri,
            textTracks: captionsUri ? asTracks(captionsUri) : undefined,
            metadata: title ? { title } : undefined,
            // Any number below 0 means the beginning. Android passes over a source that equals the
            // last one.
            startPosition: -take,
          }
        : undefined,
    [uri, captionsUri, title, take],
  );
  // The view only brings the first clip. The player itself gets the later ones, as Android changes no
  // view in the background.
  const [first, setFirst] = useState(source);
  if (!first && source) setFirst(source);
  const loaded = useRef<typeof source>(undefined);
  const [hasPlayed, setHasPlayed] = useState(!paused);
  if (!paused && !hasPlayed) setHasPlayed(true);

  useEffect(() => {
    if (source !== first) player.current?.setSource(source ?? NO_CLIP);
  }, [source, first]);
  useEffect(() => {
    // Otherwise the clip would play for a moment at the return, and end the music that somebody has
    // turned on meanwhile.
    if (paused && isViewHeld()) player.current?.pause();
  }, [paused]);

  return (
    <Video
      {...rest}
      ref={player}
      source={first}
      paused={paused}
      onLoad={(clip) => {
        loaded.current = source;
        onLoad?.(clip);
      }}
      // Android also reports what a paused clip has loaded.
      onProgress={paused ? undefined : onProgress}
      onError={(failure) => {
        // When a stream breaks off, an iPhone tells all players, also those that stand.
        if (isIOS() && paused && loaded.current === source) return;
        onError?.(failure);
      }}
      // Android only mutes the clip during a call, and it would go on unheard.
      onAudioFocusChanged={({ hasAudioFocus }) => {
        if (playInBackground && !hasAudioFocus) player.current?.pause();
      }}
      selectedTextTrack={showCaptions ? FIRST_TRACK : NO_TRACK}
      poster={poster ? { source: { uri: poster }, resizeMode } : undefined}
      resizeMode={resizeMode}
      // With this, a video continues after a look at the notices. Otherwise an iPhone would leave
      // it stopped.
      playWhenInactive
      playInBackground={playInBackground}
      // The controls also start a service on Android, without which it soon stops what plays in the
      // background. An iPhone ends other applications' sound for them, so there they wait for the
      // first start, and a clip that lets others play has none.
      showNotificationControls={playInBackground && hasPlayed && (isAndroid() || !mixWithOthers)}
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
