import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

import { useIsPageFocused } from './pageHooks';

/**
 * Handles the phone's back button while the page is in front, as it stays mounted behind others.
 */
export function useSystemBack(onPress: () => void): void {
  const isFocused = useIsPageFocused();
  const onBack = useEffectEvent(onPress);

  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack();
      return true;
    });
    return () => subscription.remove();
  }, [isFocused]);
}
