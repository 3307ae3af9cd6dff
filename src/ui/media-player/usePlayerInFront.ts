import { useEffect, useRef } from 'react';

import { onAppStateChange } from '#native';

import type { MediaPlayerHandle } from './MediaPlayerProps';

/**
 * Whether the player is in front. For one that is its page's purpose, only another application
 * interrupts it.
 */
export function usePlayerInFront() {
  const player = useRef<MediaPlayerHandle>(null);

  useEffect(
    () =>
      onAppStateChange((appState) => {
        if (appState === 'active') player.current?.play();
        else if (appState === 'background') player.current?.stop();
        // On an iPhone this is only a look at the notices, or at the volume.
        else player.current?.pause();
      }),
    [],
  );

  return player;
}
