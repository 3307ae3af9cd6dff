/*
 * Keeps the play state of a single video as a count of presses, from which both flags are derived,
 * so they can't disagree.
 */
import { useCallback, useMemo, useState } from 'react';

export interface VideoToggle {
  isPaused: boolean;
  /** Whether the person has pressed play since the last reset. */
  isPlayedByCustomer: boolean;
  onTogglePause: () => void;
  resetToggle: () => void;
}

export function useVideoToggle(startsPaused = false): VideoToggle {
  const [presses, setPresses] = useState(0);
  const onTogglePause = useCallback(() => setPresses((count) => count + 1), []);
  const resetToggle = useCallback(() => setPresses(0), []);

  // Odd counts flip the starting state. With startsPaused true, 1 press plays and 2 pause again,
  // yet isPlayedByCustomer stays true until a reset.
  return useMemo(
    () => ({
      isPaused: presses % 2 === 0 ? startsPaused : !startsPaused,
      isPlayedByCustomer: presses > 0,
      onTogglePause,
      resetToggle,
    }),
    [presses, startsPaused, onTogglePause, resetToggle],
  );
}
