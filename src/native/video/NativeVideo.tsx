import { useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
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
  style,
  ...rest
}: NativeVideoProps) {
  const player = useRef<VideoRef>(null);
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
      ref={player}
      source={source}
      selectedTextTrack={showCaptions ? FIRST_TRACK : NO_TRACK}
      poster={poster ? { source: { uri: poster }, resizeMode } : undefined}
      resizeMode={resizeMode}
      // With this, a video continues after a look at the notices. Otherwise an iPhone would leave
      // it stopped.
      playWhenInactive
      playInBackground={playInBackground}
      // The controls also start a service on Android, without which it soon stops what plays in the
      // background.
      showNotificationControls={playInBackground}
      // Only `useKeepAwake` should keep the screen on, as a looping video in a card must not.
      preventsDisplaySleepDuringVideoPlayback={false}
      // A sound can play beside a film. With the focus, Android would pause the film.
      disableFocus={audioOnly}
      style={audioOnly ? styles.unseen : style}
    />
  );
}

const styles = StyleSheet.create({ unseen: { width: 0, height: 0 } });
