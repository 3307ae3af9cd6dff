import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/** What a page has to keep free at its edges. Above a tab bar, the home bar is no concern of its. */
export function usePageInsets(): EdgeInsets {
  const insets = use(SafeAreaInsetsContext) ?? NO_INSETS;
  const isAboveTabBar = use(BottomTabBarHeightContext) !== undefined;
  return isAboveTabBar ? { ...insets, bottom: 0 } : insets;
}
