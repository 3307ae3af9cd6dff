// Functions for the steps after the firmware page, during which a postponed update may still be
// running.

import { isHopState } from './machine/otaTransitions';
import { oobeOtaManager as manager } from './oobeOtaManager';
import { otaDurations } from './otaDurations';
import { recordOptionalHop } from './telemetry';

/** Whether an update is running. The band may be receiving it or restarting. */
export function isOtaRunning(): boolean {
  return isHopState(manager.getCurrentState());
}

/** Waits until no update is running. It never rejects, and always ends. */
export function waitForRunningOta(): Promise<void> {
  return new Promise((resolve) => {
    // Without the firmware page, nothing else would notice a hop that hangs.
    const timer = setInterval(poke, otaDurations.pokePeriodMillis);
    manager.addOtaStateListener(endIfOver);
    poke();

    function poke() {
      const band = manager.getBand();
      if (band && isOtaRunning()) void manager.poke(band);
      else endIfOver();
    }

    function endIfOver() {
      if (isOtaRunning()) return;
      clearInterval(timer);
      manager.removeOtaStateListener(endIfOver);
      resolve();
    }
  });
}

/** Counts an unfinished optional hop as one that wasn't completed. */
export function reportOptionalOTAMetricsAtOOBEEnd(): void {
  if (manager.getCurrentHopSkippable() !== 'YES') return;
  if (manager.getCurrentState() === 'otaNothingToDo') return;
  recordOptionalHop(false, manager.getOptionalOTASkippedByUser());
}
