import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { useIsPageFocused } from '#core/navigation';
import { onAppStateChange } from '#native';
import { isAppActive } from '#platform/utilities';

import { dayOf } from '../dealer/Deal';

/** Calls back when the person sees the feed, and its deal is of an earlier day: also at midnight. */
export function useNewDay(dealtOn: string | undefined, callback: () => void): void {
  const today = dayOf(useMidnightRolloverLocalDateRefresh());
  const isActive = useSyncExternalStore(onAppStateChange, isAppActive);
  const isSeen = useIsPageFocused() && isActive;
  const isDue = isSeen && dealtOn !== undefined && dealtOn !== today;

  const onDue = useEffectEvent(callback);
  useEffect(() => {
    if (isDue) onDue();
  }, [isDue]);
}
