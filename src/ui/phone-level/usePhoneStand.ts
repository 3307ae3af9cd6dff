import { useEffect, useState } from 'react';

import { startFullAngleStreaming } from './angleStreaming';

/** The smallest change that counts as a move. A standing phone trembles by less. */
const SHORTEST_MOVE_DEGREES = 3;

interface PhoneStand {
  /**
   * How often the phone was moved, on any side. This shows whether somebody is still adjusting it.
   */
  moves: number;
  /**
   * Whether the phone stands on a long side. Undefined until it leans, because a vertical phone
   * doesn't show that.
   */
  isOnItsSide: boolean | undefined;
}

/** How the phone stands. This only changes when it is moved, so a whole page can use it. */
export function usePhoneStand(isFollowed = true): PhoneStand {
  const [stand, setStand] = useState<PhoneStand>({ moves: 0, isOnItsSide: undefined });

  useEffect(() => {
    if (!isFollowed) return undefined;
    let last = { pitch: Infinity, roll: Infinity };
    return startFullAngleStreaming(({ pitch, roll = 0 }) => {
      const move = Math.max(Math.abs(pitch - last.pitch), Math.abs(roll - last.roll));
      if (move < SHORTEST_MOVE_DEGREES) return;
      last = { pitch, roll };
      const sideways = Math.abs(roll) - Math.abs(pitch);
      const isPlumb = Math.abs(sideways) < SHORTEST_MOVE_DEGREES;
      setStand(({ moves, isOnItsSide }) => ({
        moves: moves + 1,
        isOnItsSide: isPlumb ? isOnItsSide : sideways > 0,
      }));
    });
  }, [isFollowed]);

  return stand;
}
