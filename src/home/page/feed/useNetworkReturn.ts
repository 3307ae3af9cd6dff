import { useEffect, useEffectEvent } from 'react';

import { onInternetReachable } from '#platform/utilities';

/** Calls back each time the internet comes back, while something waits for it. */
export function useNetworkReturn(isAnythingMissing: boolean, callback: () => void): void {
  const onReturn = useEffectEvent(callback);
  useEffect(
    () => (isAnythingMissing ? onInternetReachable(() => onReturn()) : undefined),
    [isAnythingMissing],
  );
}
