import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The space that a page has to leave free at its edges. Above a tab bar, the home bar doesn't
 * count.
 */
export function usePageInsets(): EdgeInsets {
  const insets = use(SafeAreaInsetsContext) ?? NO_INSETS;
  const isAboveTabBar = use(BottomTabBarHeightContext) !== undefined;
  return isAboveTabBar ? { ...insets, bottom: 0 } : insets;
}
