import { useEffect } from 'react';

import { getStoredAccessory } from '#connectivity/accessory';
import { useIsPageFocused } from '#core/navigation';
import { onAppStateChange } from '#native';
import { oobeOtaManager, otaDurations } from '#onboarding/ota';
import { logFailure } from '#onboarding/progress';
import { useAppState, useInterval } from '#platform/utilities';

function poke(): void {
  getStoredAccessory()
    .then((band) => (band ? oobeOtaManager.poke(band) : undefined))
    .catch(logFailure('Poking the firmware manager'));
}

/** Checks the progress of the update regularly while somebody is watching. */
export function OtaTimerPoke() {
  const isFocused = useIsPageFocused();
  const isInForeground = useAppState() !== 'background';

  useInterval(poke, isFocused && isInForeground ? otaDurations.pokePeriodMillis : null);
  return null;
}

/** Checks the progress after a return from the background, as the band has continued meanwhile. */
export function usePokeOnReturn(): void {
  useEffect(() => onAppStateChange((status) => status === 'active' && poke()), []);
}
