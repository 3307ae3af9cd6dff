import { useState } from 'react';

import { useIsPageFocused } from '#core/navigation';
import { ONE_SECOND_MS } from '#platform/utilities';

import { type AudioControl, playCameraStartSound } from '../audio';
import { useTimer } from '../levelling';

interface Count {
  number: number;
  /** The first number comes a second after the start. */
  isShown: boolean;
  onDone?: () => void;
}

/**
 * Counts down to one, with a second and a sound for each number. It pauses while the page is
 * covered.
 */
export function useBigCountdown(audioControl: AudioControl) {
  const isFocused = useIsPageFocused();
  const [count, setCount] = useState<Count>();

  function tick({ number, isShown, onDone }: Count) {
    const next = isShown ? number - 1 : number;
    if (next > 0) {
      setCount({ number: next, isShown: true, onDone });
      playCameraStartSound(audioControl);
    } else {
      setCount(undefined);
      onDone?.();
    }
  }

  useTimer(
    isFocused && count !== undefined,
    ONE_SECOND_MS,
    () => count && tick(count),
    `${count?.number} ${count?.isShown}`,
  );

  return {
    /** The number on the screen. Undefined while none is shown. */
    number: count?.isShown ? count.number : undefined,
    start: (number: number, onDone?: () => void) => setCount({ number, isShown: false, onDone }),
    stop: () => setCount(undefined),
  };
}
