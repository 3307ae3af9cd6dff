import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createContext, use, type ReactNode } from 'react';

import { homeTabBarProps } from '#core/navigation';

import { HomeTabBar } from './HomeTabBar';

const Tabs = createBottomTabNavigator();

/** The tabs are made of all manifests, and this page stands in one of them: so they are handed in. */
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
