import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { OnAudioFocusChangedData, VideoRef } from 'react-native-video';

import {
  onPlaybackReport,
  type PlaybackReport,
  type PlaybackSettings,
  VideoPlayback,
} from '#native';

import type { NativeVideoProps } from './NativeVideoProps';

const NATURAL_SIZE = { width: 384, height: 216 };

type SharedProps = Omit<
  NativeVideoProps,
  'ref' | 'source' | 'showCaptions' | 'poster' | 'audioOnly'
>;

/** What `NativeVideo` gives to the video library. */
export interface VideoProps extends SharedProps {
  ref?: Ref<Pick<VideoRef, 'seek' | 'pause' | 'setSource'>>;
  source?: { uri: string; textTracks?: { uri: string }[]; startPosition?: number };
  selectedTextTrack: { type: string };
  poster?: { source: { uri: string } };
  disableFocus: boolean;
  showNotificationControls: boolean;
  onAudioFocusChanged?: (change: OnAudioFocusChangedData) => void;
}

interface Shown {
  isLoaded: boolean;
  dataUrl?: string;
  isPlaying: boolean;
  caption: string;
}

const NOTHING: Shown = { isLoaded: false, isPlaying: false, caption: '' };

let playersOpened = 0;

/**
 * Plays a clip on the simulated phone, and passes on its reports. `onTime` follows the position.
 */
export function usePlayback(props: VideoProps, onTime: (seconds: number) => void): Shown {
  const { ref, source: first, selectedTextTrack, paused = false, repeat = false } = props;
  const { rate = 1, volume = 1, muted = false, playInBackground = false } = props;
  const { disableFocus, showNotificationControls, mixWithOthers } = props;
  // What the player itself has got after the first clip, which the view brings.
  const [ordered, setOrdered] = useState<VideoProps['source']>();
  const source = ordered ?? first;
  const { uri = '', startPosition } = source ?? {};
  const captionsUri =
    selectedTextTrack.type === 'disabled' ? undefined : source?.textTracks?.[0]?.uri;

  const [playerId] = useState(() => `player ${(playersOpened += 1)}`);
  const [shown, setShown] = useState(NOTHING);
  const duration = useRef(0);

  const load = useEffectEvent(() => {
    if (ordered) VideoPlayback.setSource(playerId, uri);
    else VideoPlayback.open(playerId, uri);
    props.onLoadStart?.();
  });
  const handOn = useEffectEvent((report: PlaybackReport) => {
    const show = (change: Partial<Shown>) => setShown((before) => ({ ...before, ...change }));

    switch (report.kind) {
      case 'loaded':
        duration.current = report.duration;
        show({ isLoaded: true, dataUrl: report.dataUrl });
        props.onLoad?.({ duration: report.duration, currentTime: 0, naturalSize: NATURAL_SIZE });
        return props.onReadyForDisplay?.();
      case 'playing': {
        const { isPlaying, isSeeking } = report;
        show({ isPlaying });
        props.onPlaybackRateChange?.({ playbackRate: isPlaying ? rate : 0 });
        return props.onPlaybackStateChanged?.({ isPlaying, isSeeking });
      }
      case 'progress':
        onTime(report.currentTime);
        return props.onProgress?.({
          currentTime: report.currentTime,
          playableDuration: duration.current,
        });
      case 'sought':
        onTime(report.currentTime);
        return props.onSeek?.({ currentTime: report.currentTime, seekTime: report.currentTime });
      case 'buffering':
        return props.onBuffer?.({ isBuffering: report.isBuffering });
      case 'caption':
        return show({ caption: report.text });
      case 'focusLost':
        return props.onAudioFocusChanged?.({ hasAudioFocus: false });
      case 'ready':
        return props.onReadyForDisplay?.();
      case 'noisy':
        return props.onAudioBecomingNoisy?.();
      case 'ended':
        return props.onEnd?.();
      case 'failed':
        return props.onError?.({ error: { errorString: report.reason } });
    }
  });

  useEffect(() => {
    const stopListening = onPlaybackReport((event) => {
      if (event.playerId === playerId) handOn(event.report);
    });
    return () => {
      stopListening();
      VideoPlayback.close(playerId);
    };
  }, [playerId]);

  useEffect(() => {
    if (!uri) return undefined;
    load();
    return () => setShown(NOTHING);
    // As on Android, a source that equals the last one isn't loaded again.
  }, [playerId, uri, startPosition]);

  const settings = JSON.stringify({
    paused,
    repeat,
    rate,
    volume,
    muted,
    playInBackground,
    showNotificationControls,
    mixWithOthers: mixWithOthers !== undefined,
    disableFocus,
    captionsUri,
  } satisfies PlaybackSettings);
  useEffect(() => {
    VideoPlayback.adjust(playerId, JSON.parse(settings));
  }, [playerId, first, settings]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => VideoPlayback.seek(playerId, seconds),
      pause: () => VideoPlayback.setPaused(playerId, true),
      setSource: (next) => setOrdered({ ...next, uri: String(next?.uri ?? '') }),
    }),
    [playerId],
  );

  return shown;
}
