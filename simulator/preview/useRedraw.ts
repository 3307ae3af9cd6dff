import { useEffect, useReducer } from 'react';

import { subscribeToSimulatedState } from '#simulator/state';

const CLOCK_TICK_MS = 1000;

/** A control shows at once what it has been set to. */
const AT_ONCE = ['click', 'input', 'resize'];

/**
 * Draws the caller again when the simulator changes, the clock moves on or the window is resized.
 * Called for the phone and for the panel: all below them simply reads the simulator as it draws.
 *
 * The simulator's changes gather for `pauseMs`. Without it each is drawn.
 */
export function useRedraw({ pauseMs }: { pauseMs?: number } = {}): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    let waiting: ReturnType<typeof setTimeout> | undefined;

    function redrawSoon() {
      waiting ??= setTimeout(() => {
        waiting = undefined;
        redraw();
      }, pauseMs);
    }

    const unsubscribe = subscribeToSimulatedState(pauseMs === undefined ? redraw : redrawSoon);
    const ticking = setInterval(redraw, CLOCK_TICK_MS);
    for (const event of AT_ONCE) addEventListener(event, redraw);
    return () => {
      unsubscribe();
      clearTimeout(waiting);
      clearInterval(ticking);
      for (const event of AT_ONCE) removeEventListener(event, redraw);
    };
  }, [pauseMs]);
}
