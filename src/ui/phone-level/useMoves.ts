import { useRef, useState } from 'react';

/** A phone that stands trembles by less. */
const SHORTEST_MOVE_DEGREES = 3;

/** Tells "idle" from "still levelling": it counts how often the phone was moved while it's told the angle. */
export function useMoves(): { moves: number; follow: (pitch: number) => void } {
  const [moves, setMoves] = useState(0);
  const stand = useRef<number>(undefined);

  function follow(pitch: number) {
    if (Math.abs(pitch - (stand.current ?? Infinity)) < SHORTEST_MOVE_DEGREES) return;
    stand.current = pitch;
    setMoves((count) => count + 1);
  }
  return { moves, follow };
}
