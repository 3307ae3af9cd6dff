import { useEffect, useReducer, useSyncExternalStore } from 'react';

import { subscribeToSimulatedState } from '#simulator/state';

const CLOCK_TICK_MS = 1000;

/** Events after which the panel redraws at once, so that a control shows its new state. */
const AT_ONCE = ['click', 'input', 'resize'];

/**
 * Redraws the caller when the simulator changes, the clock moves on or the window is resized. Only
 * the phone and the panel call it: all below them simply reads the simulator as it draws.
 *
 * The application shares its thread with this page, and changes the simulator all the time. So
 * changes gather for `pauseMs`, and then wait until it rests, for as long again at most.
 */
export function useRedraw({ pauseMs }: { pauseMs: number }): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  useEffect(() => {
    let gathering: ReturnType<typeof setTimeout> | undefined;
    let resting: number | undefined;

    function redrawSoon() {
      gathering ??= setTimeout(() => {
        resting = requestIdleCallback(
          () => {
            gathering = undefined;
            redraw();
          },
          { timeout: pauseMs },
        );
      }, pauseMs);
    }

    const unsubscribe = subscribeToSimulatedState(redrawSoon);
    const ticking = setInterval(redrawSoon, CLOCK_TICK_MS);
    for (const event of AT_ONCE) addEventListener(event, redraw);
    return () => {
      unsubscribe();
      clearTimeout(gathering);
      if (resting !== undefined) cancelIdleCallback(resting);
      clearInterval(ticking);
      for (const event of AT_ONCE) removeEventListener(event, redraw);
    };
  }, [pauseMs]);
}

/** Redraws the caller at once when this value changes, for parts that can't wait. */
export function useAtOnce<Value extends string | number | boolean>(read: () => Value): Value {
  return useSyncExternalStore(subscribeToSimulatedState, read);
}
