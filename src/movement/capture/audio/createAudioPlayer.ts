import { BehaviorSubject } from 'rxjs';

import type { NativeVideoProps } from '#native/video';

export interface Track {
  /** The player's name in the log. */
  name: string;
  source: NativeVideoProps['source'];
}

interface Playback {
  /** The track that plays. Undefined once it has ended. */
  track?: Track;
  isPaused: boolean;
  isFadingToStop: boolean;
  volume: number;
  /** Counts the starts, as the same track may start again. */
  timesStarted: number;
}

const SILENCE = { track: undefined, isPaused: true, isFadingToStop: false, volume: 1 };

const FADE_STEP = 0.1;
const FADE_STEP_MS = 50;

/** Plays one track at a time. The mounted component follows its `playback`. */
export function createAudioPlayer() {
  const playback = new BehaviorSubject<Playback>({ ...SILENCE, timesStarted: 0 });
  let fading: ReturnType<typeof setInterval> | undefined;

  const change = (part: Partial<Playback>) => playback.next({ ...playback.value, ...part });

  function stop() {
    clearInterval(fading);
    change(SILENCE);
  }

  return {
    playback,
    playFromTheStart(track: Track): void {
      clearInterval(fading);
      const timesStarted = playback.value.timesStarted + 1;
      change({ ...SILENCE, track, isPaused: false, timesStarted });
    },
    pause: () => change({ isPaused: true }),
    unpause: () => change({ isPaused: !playback.value.track }),
    stop,
    fadeToStop(): void {
      if (playback.value.isPaused || playback.value.isFadingToStop) return;
      change({ isFadingToStop: true });
      fading = setInterval(() => {
        const volume = playback.value.volume - FADE_STEP;
        if (volume > 0) change({ volume });
        else stop();
      }, FADE_STEP_MS);
    },
  };
}

export type AudioPlayer = ReturnType<typeof createAudioPlayer>;
