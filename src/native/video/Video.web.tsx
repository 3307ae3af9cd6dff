import { type CSSProperties, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { NativePicture } from '#native/picture';

import { usePlayback, type VideoProps } from './usePlayback.web';

/** The maximum difference between the browser's video and the phone's position, in seconds. */
const LEEWAY = 0.5;

const FILLING: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

// The library's words for what `NativeVideo` orders.
export const SelectedTrackType = { INDEX: 'index', DISABLED: 'disabled' };
export const TextTrackType = { VTT: 'text/vtt' };

/**
 * The video library. The simulated phone decides the position, and the browser's player only
 * follows it.
 */
export function Video(props: VideoProps) {
  const { poster, resizeMode = 'contain', rate = 1, volume = 1, muted, style, testID } = props;
  const element = useRef<HTMLVideoElement>(null);

  const { isLoaded, dataUrl, isPlaying, caption } = usePlayback(props, (seconds) => {
    const video = element.current;
    if (!video || !(video.duration > 0)) return;
    // A long clip is a short recording that is repeated.
    const time = seconds % video.duration;
    const distance = Math.abs(video.currentTime - time);
    if (Math.min(distance, video.duration - distance) > LEEWAY) video.currentTime = time;
  });

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    Object.assign(video, {
      playbackRate: rate,
      volume: Math.max(0, Math.min(1, volume)),
      muted: Boolean(muted),
    });
    if (isPlaying) void playEvenIfMute(video);
    else video.pause();
  }, [dataUrl, isPlaying, rate, volume, muted]);

  const filling: CSSProperties = {
    ...FILLING,
    objectFit: resizeMode === 'stretch' ? 'fill' : resizeMode,
  };

  return (
    <View style={[styles.frame, style]} testID={testID}>
      {dataUrl?.startsWith('data:image/') && <img src={dataUrl} alt="" style={filling} />}
      {dataUrl && /^data:(video|audio)\//.test(dataUrl) && (
        // oxlint-disable-next-line jsx-a11y/media-has-caption -- They follow the phone's time, below.
        <video ref={element} src={dataUrl} loop playsInline aria-hidden style={filling} />
      )}
      {poster && !isLoaded && (
        <NativePicture
          uri={poster.source.uri}
          resizeMode={resizeMode === 'cover' ? 'cover' : 'contain'}
          style={StyleSheet.absoluteFill}
        />
      )}
      {caption !== '' && <Text style={styles.caption}>{caption}</Text>}
    </View>
  );
}

/**
 * Plays a video, if necessary without sound, as browsers refuse sound until their page has been
 * touched.
 */
async function playEvenIfMute(video: HTMLVideoElement) {
  try {
    await video.play();
  } catch (error) {
    if (!(error instanceof DOMException) || error.name !== 'NotAllowedError') return;
    video.muted = true;
    await video.play().catch(() => {});
  }
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  caption: {
    position: 'absolute',
    bottom: '8%',
    alignSelf: 'center',
    maxWidth: '90%',
    paddingHorizontal: 6,
    paddingVertical: 2,
    color: 'white',
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
    textAlign: 'center',
  },
});
