import { useEffect, useMemo, useState, type PropsWithChildren } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { BleBroadcastSettingContext, unknownBroadcastState } from './BleBroadcastSettingContext';
import { fetchBroadcast, followBand } from './followBand';
import { toggleBroadcast } from './toggleBroadcast';
import { useBleHrFeatureEnabled } from './useBleHrFeatureEnabled';

/**
 * Holds the state of the heart-rate broadcast for the whole application. It only asks the band on
 * request.
 */
export function BleBroadcastSettingContextProvider({ children }: PropsWithChildren) {
  const isOffered = useBleHrFeatureEnabled();
  const [store] = useState(() => new BehaviorSubject(unknownBroadcastState));
  const [state] = useBehaviorSubject(store);
  const isBleFeatureEnabled = isOffered || state.storedBroadcastingState;

  useEffect(() => followBand(store), [store]);

  // These functions are separate from the state, so that an effect that calls them doesn't run
  // again after each answer.
  const operations = useMemo(
    () => ({
      fetchCurrentIsBroadcastingBle: () => fetchBroadcast(store, isBleFeatureEnabled),
      async updateIsBroadcastingBle(currentValue: boolean) {
        await toggleBroadcast(store, isBleFeatureEnabled, currentValue);
        return false;
      },
    }),
    [store, isBleFeatureEnabled],
  );
  const value = useMemo(
    () => ({ ...state, ...operations, isBleFeatureEnabled }),
    [state, operations, isBleFeatureEnabled],
  );

  return <BleBroadcastSettingContext value={value}>{children}</BleBroadcastSettingContext>;
}
