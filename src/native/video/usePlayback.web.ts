import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';

import { onPlaybackReport, type PlaybackReport, VideoPlayback } from '#native';

import type { NativeVideoProps } from './NativeVideoProps';

const NATURAL_SIZE = { width: 384, height: 216 };

interface Shown {
  isLoaded: boolean;
  dataUrl?: string;
  isPlaying: boolean;
  caption: string;
}

let playersOpened = 0;

/**
 * Plays a clip on the simulated phone, and passes on its reports. `onTime` follows the position.
 */
export function usePlayback(props: NativeVideoProps, onTime: (seconds: number) => void): Shown {
  const { ref, source, showCaptions, paused = false, repeat = false, rate = 1, volume = 1 } = props;
  const { muted = false, playInBackground = false } = props;
  const { uri } = source;
  const captionsUri = showCaptions ? source.captionsUri : undefined;

  const [playerId] = useState(() => `player ${(playersOpened += 1)}`);
  const [shown, setShown] = useState<Shown>({ isLoaded: false, isPlaying: false, caption: '' });
  const duration = useRef(0);

  const announceLoading = useEffectEvent(() => props.onLoadStart?.());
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
      case 'ended':
        return props.onEnd?.();
      case 'failed':
        return props.onError?.({ error: { errorString: report.reason } });
    }
  });

  useEffect(() => {
    if (!uri) return undefined;
    const stopListening = onPlaybackReport((event) => {
      if (event.playerId === playerId) handOn(event.report);
    });
    VideoPlayback.open(playerId, uri);
    announceLoading();
    return () => {
      stopListening();
      VideoPlayback.close(playerId);
    };
  }, [playerId, uri]);

  useEffect(() => {
    VideoPlayback.adjust(playerId, {
      paused,
      repeat,
      rate,
      volume,
      muted,
      playInBackground,
      captionsUri,
    });
  }, [playerId, paused, repeat, rate, volume, muted, playInBackground, captionsUri]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => VideoPlayback.seek(playerId, seconds) }), [
    playerId,
  ]);

  return shown;
}
