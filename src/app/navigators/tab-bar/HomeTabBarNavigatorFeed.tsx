import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createContext, use, type ReactNode } from 'react';

import { homeTabBarProps } from '#core/navigation';

import { HomeTabBar } from './HomeTabBar';

const Tabs = createBottomTabNavigator();

/**
 * The tabs' screens. They are passed through a context, as they are built from all manifests, and
 * this page is part of one.
 */
export const TabScreensContext = createContext<ReactNode>(null);

export function HomeTabBarNavigatorFeed() {
  return (
    <Tabs.Navigator
      {...homeTabBarProps}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <HomeTabBar {...props} />}
    >
      {use(TabScreensContext)}
    </Tabs.Navigator>
  );
}
