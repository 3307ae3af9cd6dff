// For the steps after the firmware page, behind which a postponed update may still be running.

import { isHopState } from './machine/otaTransitions';
import { oobeOtaManager as manager } from './oobeOtaManager';
import { otaDurations } from './otaDurations';
import { recordOptionalHop } from './telemetry';

/** True while an update is under way: the band may be written to, or rebooting. */
export function isOtaRunning(): boolean {
  return isHopState(manager.getCurrentState());
}

/** Resolves once no update is under way, at once if none is. It never rejects, and always ends. */
export function waitForRunningOta(): Promise<void> {
  return new Promise((resolve) => {
    // Without the firmware page, nobody else would notice a hop that hangs.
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

/** Counts an optional hop that is still open as one that didn't complete. */
export function reportOptionalOTAMetricsAtOOBEEnd(): void {
  if (manager.getCurrentHopSkippable() !== 'YES') return;
  if (manager.getCurrentState() === 'otaNothingToDo') return;
  recordOptionalHop(false, manager.getOptionalOTASkippedByUser());
}
