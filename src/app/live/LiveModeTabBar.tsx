import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';

import { RivuzePaginationTabs } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import type { DisabledLiveRoutes } from './disabledLiveRoutes';

/**
 * A bar with the pages that can be used, and the present one. If there's only one page, there's no
 * bar.
 */
export function LiveModeTabBar({
  state,
  descriptors,
  navigation,
  disabled,
}: BottomTabBarProps & { disabled: DisabledLiveRoutes }) {
  const inFront = state.routes[state.index];
  const routes = state.routes.filter((route) => route === inFront || !disabled[route.name]);
  if (routes.length < 2) return null;

  function open(index: number) {
    const route = routes[index];
    if (route) navigation.navigate(route.name, route.params);
  }

  return (
    <View style={styles.bar}>
      <RivuzePaginationTabs
        // A page that is still loading hasn't set its title yet.
        options={routes.map(({ key }) => descriptors[key]?.options.title ?? '')}
        selectedIndex={routes.findIndex((route) => route === inFront)}
        onTabSelect={open}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingVertical: rivuzeSpacing.small, paddingHorizontal: rivuzeSpacing.outsideGutter },
});
