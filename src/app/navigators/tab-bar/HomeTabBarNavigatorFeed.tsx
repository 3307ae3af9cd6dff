import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createContext, use, type ReactNode } from 'react';

import { homeTabBarProps } from '#core/navigation';
import { usePersonChanges } from '#platform/authentication';

import { HomeTabBar } from './HomeTabBar';

const Tabs = createBottomTabNavigator();

/**
 * The tabs' screens. They are passed through a context, as they are built from all manifests, and
 * this page is part of one.
 */
export const TabScreensContext = createContext<ReactNode>(null);

/**
 * The tabs. When the person changes, each begins anew with its first page, as open pages may still
 * show or store something of the person before. What covers the tabs stays, such as the onboarding
 * in which the person was chosen.
 */
export function HomeTabBarNavigatorFeed() {
  return (
    <Tabs.Navigator
      {...homeTabBarProps}
      screenOptions={{ headerShown: false }}
      tabBar={(props) => <HomeTabBar {...props} />}
    >
      <Tabs.Group navigationKey={String(usePersonChanges())}>{use(TabScreensContext)}</Tabs.Group>
    </Tabs.Navigator>
  );
}
