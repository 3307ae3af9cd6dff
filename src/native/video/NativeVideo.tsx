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

/** The one place where the video library is mounted. It has no controls of its own. */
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
      // An iPhone that has stopped it for a glance at the notices doesn't let it go on.
      playWhenInactive
      playInBackground={playInBackground}
      // With them comes the service without which Android soon freezes what plays in the background.
      showNotificationControls={playInBackground}
      // That is for `useKeepAwake` to say: a loop in a card must not keep the phone awake.
      preventsDisplaySleepDuringVideoPlayback={false}
      // A sound is heard beside a film. With the focus, Android would pause the film.
      disableFocus={audioOnly}
      style={audioOnly ? styles.unseen : style}
    />
  );
}

const styles = StyleSheet.create({ unseen: { width: 0, height: 0 } });
