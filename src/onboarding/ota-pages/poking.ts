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

/** Has the manager look after its hop from time to time, while somebody is watching. */
export function OtaTimerPoke() {
  const isFocused = useIsPageFocused();
  const isInForeground = useAppState() !== 'background';

  useInterval(poke, isFocused && isInForeground ? otaDurations.pokePeriodMillis : null);
  return null;
}

/** The band has gone on while the application was in the background. */
export function usePokeOnReturn(): void {
  useEffect(() => onAppStateChange((status) => status === 'active' && poke()), []);
}
