import { useEffect, useReducer, useSyncExternalStore } from 'react';

import { subscribeToSimulatedState } from '#simulator/state';

const CLOCK_TICK_MS = 1000;

/** A control shows at once what it has been set to. */
const AT_ONCE = ['click', 'input', 'resize'];

/**
 * Draws the caller again when the simulator changes, the clock moves on or the window is resized.
 * Called for the phone and for the panel: all below them simply reads the simulator as it draws.
 *
 * The application shares its thread with this page, and changes the simulator all the time. So changes
 * gather for `pauseMs`, and then wait until it rests, for as long again at most.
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

/** What can't wait: the caller is drawn again as soon as this answers something else. */
export function useAtOnce<Value extends string | number | boolean>(read: () => Value): Value {
  return useSyncExternalStore(subscribeToSimulatedState, read);
}
