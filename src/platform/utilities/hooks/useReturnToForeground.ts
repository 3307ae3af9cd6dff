import { useEffect, useEffectEvent } from 'react';

import { onAppStateChange } from '#native';

import { getAppState } from '../phone/appState';

/** Permissions are granted in the phone's settings, and show only when the person is back. */
export function useReturnToForeground(listener: () => void): void {
  const onReturn = useEffectEvent(listener);

  useEffect(() => {
    let previous = getAppState();
    return onAppStateChange((state) => {
      const isBack = previous !== 'active' && state === 'active';
      previous = state;
      if (isBack) onReturn();
    });
  }, []);
}
