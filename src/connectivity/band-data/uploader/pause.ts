import { onAppStateChange } from '#native';
import { getAppState } from '#platform/utilities';

/** Waits. In the background it ends at once, as timers may not fire there. */
export function pause(durationMs: number): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(end, durationMs);
    const stopListening = onAppStateChange(endInBackground);

    function end() {
      clearTimeout(timer);
      stopListening();
      resolve();
    }
    function endInBackground() {
      if (getAppState() === 'background') end();
    }
    endInBackground();
  });
}
