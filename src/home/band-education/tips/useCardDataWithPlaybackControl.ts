import { useCallback, useState } from 'react';

interface Playback {
  playingIndex?: string;
  playedByUser: Readonly<Record<string, boolean | undefined>>;
}

/** Lets at most one video of a list play at a time. */
export function useCardDataWithPlaybackControl() {
  const [{ playingIndex, playedByUser }, setPlayback] = useState<Playback>({ playedByUser: {} });

  const onPlayToggled = useCallback((index: string, wasPaused: boolean) => {
    setPlayback((before) => ({
      playingIndex: wasPaused ? index : undefined,
      playedByUser: { ...before.playedByUser, [index]: true },
    }));
  }, []);

  // Another video may be playing, and must not stop because this one fails or scrolls into view.
  const onPlaybackEnd = useCallback((index: string) => {
    setPlayback((before) => {
      if (!before.playedByUser[index]) return before;
      return {
        playingIndex: before.playingIndex === index ? undefined : before.playingIndex,
        playedByUser: { ...before.playedByUser, [index]: false },
      };
    });
  }, []);

  return [playingIndex, onPlayToggled, onPlaybackEnd, playedByUser] as const;
}
