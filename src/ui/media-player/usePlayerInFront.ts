import { useEffect, useRef } from 'react';

import { onAppStateChange } from '#native';

import type { MediaPlayerHandle } from './MediaPlayerProps';

/** For a player that is there to play: only another application in front interrupts it. */
export function usePlayerInFront() {
  const player = useRef<MediaPlayerHandle>(null);

  useEffect(
    () =>
      onAppStateChange((appState) => {
        if (appState === 'active') player.current?.play();
        else player.current?.stop();
      }),
    [],
  );

  return player;
}
