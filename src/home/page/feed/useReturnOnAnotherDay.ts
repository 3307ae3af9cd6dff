import { DateTime } from 'luxon';
import { useEffect, useEffectEvent } from 'react';

import { usePageEvent } from '#core/navigation';
import { onAppStateChange, type AppStateStatus } from '#native';

import { dayOf } from '../dealer/Deal';

/** Calls back when the person comes back to the feed, and its deal is of an earlier day. */
export function useReturnOnAnotherDay(dealtOn: string | undefined, callback: () => void): void {
  function checkDay() {
    if (dealtOn && dealtOn !== dayOf(DateTime.now())) callback();
  }

  const onAppState = useEffectEvent((state: AppStateStatus) => state === 'active' && checkDay());
  useEffect(() => onAppStateChange((state) => onAppState(state)), []);
  usePageEvent('willFocus', checkDay);
}
