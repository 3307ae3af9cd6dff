import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useState } from 'react';

import { createWrapperPages } from '#core/navigation';

import { getLivePages, useDisabledLiveRoutes } from './disabledLiveRoutes';
import { LiveModeTabBar } from './LiveModeTabBar';

const Tabs = createBottomTabNavigator();

function createScreens() {
  return createWrapperPages(
    Object.fromEntries(getLivePages().map(({ name, screen }) => [name, { screen }])),
  );
}

export function LiveModeTab({ firstPage }: { firstPage: string }) {
  const [screens] = useState(createScreens);
  const disabled = useDisabledLiveRoutes();

  return (
    <Tabs.Navigator
      initialRouteName={firstPage}
      backBehavior="none"
      // The bar's pages mount before they are shown, as each sets its title when it mounts.
      screenOptions={({ route }) => ({ headerShown: false, lazy: disabled[route.name] })}
      tabBar={(props) => <LiveModeTabBar {...props} disabled={disabled} />}
    >
      {screens}
    </Tabs.Navigator>
  );
}
