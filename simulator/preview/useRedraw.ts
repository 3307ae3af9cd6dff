import { useEffect, useReducer } from 'react';

import { subscribeToSimulatedState } from '#simulator/state';

const CLOCK_TICK_MS = 1000;

/**
 * Draws the page again when the simulator changes, the clock moves on or the window is resized.
 * Called once, at the root: everything below simply reads the simulator as it draws.
 */
export function useRedraw(): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    const unsubscribe = subscribeToSimulatedState(redraw);
    const ticking = setInterval(redraw, CLOCK_TICK_MS);
    addEventListener('resize', redraw);
    return () => {
      unsubscribe();
      clearInterval(ticking);
      removeEventListener('resize', redraw);
    };
  }, []);
}
