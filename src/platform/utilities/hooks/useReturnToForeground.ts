import { useEffect, useEffectEvent } from 'react';

import { onAppStateChange } from '#native';

import { getAppState } from '../phone/appState';

/**
 * Calls the listener when the person returns to the application. Use it for permissions, which are
 * granted in the phone's settings.
 */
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
