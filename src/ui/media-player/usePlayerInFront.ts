import { useEffect, useEffectEvent, useRef } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { type AppStateStatus, onAppStateChange } from '#native';

import type { MediaPlayerHandle } from './MediaPlayerProps';

/**
 * Whether the player is in front. For one that is its page's purpose, only another application
 * interrupts it.
 */
export function usePlayerInFront() {
  const player = useRef<MediaPlayerHandle>(null);
  const isPageInFront = useIsPageFocused();

  const follow = useEffectEvent((appState: AppStateStatus) => {
    if (appState === 'background') player.current?.stop();
    // On an iPhone this is only a look at the notices, or at the volume.
    else if (appState !== 'active') player.current?.pause();
    // Nobody would know where the sound comes from if another page covers the player.
    else if (isPageInFront) player.current?.play();
  });
  useEffect(() => onAppStateChange((appState) => follow(appState)), []);

  return player;
}
