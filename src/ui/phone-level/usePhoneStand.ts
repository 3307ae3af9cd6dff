import { useEffect, useState } from 'react';

import { startFullAngleStreaming } from './angleStreaming';

/** A phone that stands trembles by less. */
const SHORTEST_MOVE_DEGREES = 3;

interface PhoneStand {
  /** Tells "idle" from "still levelling": how often the phone was moved, on whichever side it stands. */
  moves: number;
  /** On a long one. Undefined until it leans: a phone that is plumb doesn't tell. */
  isOnItsSide: boolean | undefined;
}

/** Changes only with a move of the phone, so a whole page can follow it. */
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
